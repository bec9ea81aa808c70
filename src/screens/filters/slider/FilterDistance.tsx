/*
 * Lets the member set the greatest distance with a one-thumb slider. The value under the finger
 * stays in local state, and the owner hears of it only when the touch ends.
 */
import {useState} from 'react';
import {strings} from '@/resources/strings';
import {MAX_DISTANCE} from '@/stores/filters/limits';
import {RangeSlider} from './RangeSlider';
import {SliderRow} from './SliderRow';
import {clamp} from './sliderMoves';

type FilterDistanceProps = {
  /** In miles. */
  distance: number | undefined;
  onSliderTouchEnd: (distance: number) => void;
};

/** Shows the finger's value during a drag, else the owner's. */
export const FilterDistance = ({distance, onSliderTouchEnd}: FilterDistanceProps) => {
  const [dragged, setDragged] = useState<number>();
  // No distance, or 0, shows as the maximum; other values are held between 1 and the maximum.
  const shown = dragged ?? clamp(distance || MAX_DISTANCE, 1, MAX_DISTANCE);
  const title = strings['filter-distance-title'];
  return (
    <SliderRow title={title} value={strings.formatString(strings['filter-distance-mi'], shown)}>
      <RangeSlider
        disableRange
        labels={{low: title}}
        min={1}
        max={MAX_DISTANCE}
        low={shown}
        onValueChanged={miles => setDragged(miles)}
        onSliderTouchEnd={miles => {
          onSliderTouchEnd(miles);
          // Without this the row would go on showing the dragged value and ignore later ones from
          // the owner.
          setDragged(undefined);
        }}
      />
    </SliderRow>
  );
};
