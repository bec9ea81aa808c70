/*
 * Turns touches on a rail into values for one or two thumbs. The values belong to the owner: each
 * drag step is reported, and the thumbs move when the new values come back as props.
 * `createSliderTouch` remembers the finger between events, and the functions here translate its
 * place into a value.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {createStyles} from '@/core/theme';
import {SliderThumb, THUMB_SIZE} from './SliderThumb';
import {createSliderTouch, type Thumb, withThumbAt} from './sliderMoves';

type Report = (low: number, high: number) => void;

type RangeSliderProps = {
  /** What each thumb sets, for those who cannot see it. */
  labels: {low: string; high?: string};
  min: number;
  max: number;
  low: number;
  high?: number;
  step?: number;
  /** One thumb, at `low`. */
  disableRange?: boolean;
  /** At each step of a drag. The owner moves the thumbs by giving the values back. */
  onValueChanged: Report;
  onSliderTouchEnd: Report;
};

// Less than the screen's own back gesture needs, which begins where the left thumb rests.
const DRAG_START = 2;
/**
 * A finger that moves this far up or down before the drag starts is scrolling the list, so the
 * drag fails.
 */
const SCROLL_START = 10;
const RAIL_HEIGHT = 1.5;

/** One value or a range, set by dragging a thumb or by a tap on the rail. */
export const RangeSlider = (props: RangeSliderProps) => {
  const {labels, min, max, low, high = max, step = 1, disableRange = false} = props;
  const {onValueChanged, onSliderTouchEnd} = props;
  const scale = {min, max, step, disableRange};
  const range = {low, high};
  // Zero until the first layout, and the slider is invisible until then. A later layout of width 0
  // keeps the old width.
  const [width, setWidth] = useState(0);
  // Kept for the life of the slider: each step draws it again, and a new object would forget the
  // thumb that is held.
  const [touch] = useState(createSliderTouch);

  // Points for each unit of value. A thumb's middle stays half a thumb inside both ends: with
  // width 330, a thumb of 30 and values 0 to 100, a unit is 3 points and the middle of 50 lies at
  // 165. The lower bound of 1 keeps the division in `valueAt` sound before the layout.
  const stepWidth = Math.max(width - THUMB_SIZE, 1) / (max - min);
  const middleOf = (value: number) => THUMB_SIZE / 2 + (value - min) * stepWidth;
  const valueAt = (x: number) => min + (x - THUMB_SIZE / 2) / stepWidth;

  const begin = ({x}: {x: number}) => touch.begin(valueAt(x));
  const move = ({x}: {x: number}) => {
    const moved = touch.move(valueAt(x), scale);
    if (moved) {
      onValueChanged(moved.low, moved.high);
    }
  };
  // The reach is half a thumb in units of value, 5 in the example above. The move that follows
  // brings the thumb to where the finger is by now.
  const take = ({x}: {x: number}) => {
    touch.take(range, valueAt(x), THUMB_SIZE / 2 / stepWidth, scale);
    move({x});
  };
  const release = () => {
    const last = touch.release();
    if (last) {
      onSliderTouchEnd(last.low, last.high);
    }
  };
  const tap = (place: {x: number}) => {
    begin(place);
    take(place);
    release();
  };

  // The place is noted at touch down, but a thumb is taken only once the drag starts, when its
  // direction is known. `onFinalize` also runs for a drag that failed; no thumb is held then, so
  // nothing is reported.
  const gesture = Gesture.Race(
    Gesture.Pan()
      .runOnJS(true)
      .activeOffsetX([-DRAG_START, DRAG_START])
      .failOffsetY([-SCROLL_START, SCROLL_START])
      .onBegin(begin)
      .onStart(take)
      .onUpdate(move)
      .onFinalize(release),
    Gesture.Tap().runOnJS(true).maxDistance(SCROLL_START).onStart(tap),
  );

  const thumbs: Thumb[] = disableRange ? ['low'] : ['low', 'high'];
  const [from, to] = disableRange ? [0, middleOf(low)] : [middleOf(low), middleOf(high)];
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View
        collapsable={false}
        style={[styles.slider, width === 0 && styles.unmeasured]}
        onLayout={({nativeEvent}) => setWidth(shown => nativeEvent.layout.width || shown)}
      >
        <View style={styles.rail} />
        <View style={[styles.selected, {left: from, width: to - from}]} />
        {thumbs.map(thumb => (
          <SliderThumb
            key={thumb}
            label={labels[thumb] ?? labels.low}
            min={min}
            max={max}
            value={range[thumb]}
            left={middleOf(range[thumb]) - THUMB_SIZE / 2}
            onStep={steps => {
              // A step counts as a finished change, with no drag report before it. With both
              // thumbs at 30, a step up of the low one stays at 30.
              const moved = withThumbAt(range, thumb, range[thumb] + steps * step, scale);
              onSliderTouchEnd(moved.low, moved.high);
            }}
          />
        ))}
      </View>
    </GestureDetector>
  );
};

const styles = createStyles({
  slider: {height: THUMB_SIZE, justifyContent: 'center'},
  unmeasured: {opacity: 0},
  rail: {height: RAIL_HEIGHT, backgroundColor: '$frenchLilacLight'},
  selected: {position: 'absolute', height: RAIL_HEIGHT, backgroundColor: '$woodSmoke'},
});
