/*
 * Draws one thumb and makes it usable without dragging. It has no touch handling of its own, as
 * the slider around it follows the finger; accessibility actions and arrow keys both end in
 * `onStep`, and the owner works out the new value.
 */
import {View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';

/**
 * Shared with the slider, whose conversion between places and values depends on it.
 */
export const THUMB_SIZE = scaleSize(30);

type SliderThumbProps = {
  label: string;
  min: number;
  max: number;
  value: number;
  left: number;
  /** Screen readers and keys move it by steps. */
  onStep: (steps: number) => void;
};

/**
 * Action names and key names share one table; any other key, such as Tab, finds no entry and does
 * nothing.
 */
const STEPS: Record<string, number> = {increment: 1, decrement: -1, ArrowRight: 1, ArrowLeft: -1};

export const SliderThumb = ({label, min, max, value, left, onStep}: SliderThumbProps) => {
  const stepBy = (name: string) => STEPS[name] && onStep(STEPS[name]);
  const keys = {onKeyDown: (event: {nativeEvent: {key: string}}) => stepBy(event.nativeEvent.key)};
  return (
    <View
      accessible
      tabIndex={0}
      // With `role="slider"` VoiceOver could not move it.
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      // Without a text it is read as a percentage.
      aria-valuetext={String(value)}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={({nativeEvent}) => stepBy(nativeEvent.actionName)}
      {...keys}
      style={[styles.thumb, {left}]}
    />
  );
};

const styles = createStyles({
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: '$woodSmoke',
  },
});
