import {useState} from 'react';
import type {SearchFilters} from '@/stores/filters/filtersState';
import {MAX_AGE, MIN_AGE} from '@/stores/filters/limits';
import {RangeSlider} from './RangeSlider';
import {SliderRow} from './SliderRow';
import {clamp, type Range} from './sliderMoves';

type Age = NonNullable<SearchFilters['age']>;

type FilterAgeProps = {age: Age | undefined; onChange: (age: Age) => void};

const LABELS = {low: 'Minimum age', high: 'Maximum age'};

/** Shows the finger's range during a drag, else the owner's. */
export const FilterAge = ({age, onChange}: FilterAgeProps) => {
  const [dragged, setDragged] = useState<Range>();
  const given = {min: age?.min || MIN_AGE, max: age?.max || MAX_AGE};
  // The first filters of an old member reach beyond the slider; a thumb not moved keeps its value.
  const resting = {
    low: clamp(given.min, MIN_AGE, MAX_AGE),
    high: clamp(given.max, MIN_AGE, MAX_AGE),
  };
  const shown = dragged ?? resting;
  return (
    <SliderRow
      title="Age"
      value={`${shown.low} - ${shown.high}${shown.high === MAX_AGE ? '+' : ''}`}
    >
      <RangeSlider
        labels={LABELS}
        min={MIN_AGE}
        max={MAX_AGE}
        {...shown}
        onValueChanged={(low, high) => setDragged({low, high})}
        onSliderTouchEnd={(low, high) => {
          onChange({
            min: low === resting.low ? given.min : low,
            max: high === resting.high ? given.max : high,
          });
          setDragged(undefined);
        }}
      />
    </SliderRow>
  );
};
