export type Thumb = 'low' | 'high';
export type Range = Record<Thumb, number>;
export type Scale = {min: number; max: number; step: number; disableRange: boolean};

export const clamp = (value: number, lowest: number, highest: number) =>
  Math.min(Math.max(value, lowest), highest);

/** The thumb that a touch at `value` means. Of two at one place, the one that can go that way. */
const nearestThumb = ({low, high}: Range, value: number, direction: number): Thumb => {
  if (low === high) {
    return (direction || value - low) > 0 ? 'high' : 'low';
  }
  return Math.abs(value - high) < Math.abs(value - low) ? 'high' : 'low';
};

/** A thumb rests on steps only, and passes neither the ends nor the other thumb. */
export const withThumbAt = (range: Range, thumb: Thumb, value: number, scale: Scale): Range => {
  const {min, max, step, disableRange} = scale;
  const stepped = min + Math.round((value - min) / step) * step;
  return thumb === 'low'
    ? {...range, low: clamp(stepped, min, disableRange ? max : range.high)}
    : {...range, high: clamp(stepped, range.low, max)};
};

/** One finger on a slider, in the slider's values. It may move again before the next drawing. */
export const createSliderTouch = () => {
  let start = 0;
  let grip: {thumb: Thumb; offset: number; range: Range} | undefined;
  return {
    begin: (value: number) => {
      start = value;
    },
    /** A thumb that is taken within `reach` of its middle does not jump to the finger. */
    take: (range: Range, value: number, reach: number, {disableRange}: Scale) => {
      const thumb = disableRange ? 'low' : nearestThumb(range, start, value - start);
      const offset = range[thumb] - start;
      grip = {thumb, offset: Math.abs(offset) <= reach ? offset : 0, range};
    },
    /** The new range, if the thumb has reached another step. */
    move: (value: number, scale: Scale) => {
      if (!grip) {
        return undefined;
      }
      const {thumb, offset, range: before} = grip;
      grip.range = withThumbAt(before, thumb, value + offset, scale);
      return grip.range[thumb] === before[thumb] ? undefined : grip.range;
    },
    /** The last range, if a thumb was taken. */
    release: () => {
      const last = grip?.range;
      grip = undefined;
      return last;
    },
  };
};
