import {keys} from '../lottie.mjs';

/** Up and down once in `length` frames, from where it started. */
export const bob = (x, y, rise, length, start = 0) =>
  start
    ? keys([0, [x, y]], [start, [x, y]], [start + (length - start) / 2, [x, y - rise]], [length, [x, y]])
    : keys([0, [x, y]], [length / 2, [x, y - rise]], [length, [x, y]]);

/** A heartbeat at a frame. */
export const beat = (frame, length, size = 100, more = 14) =>
  keys([0, size], [frame, size, 'out'], [frame + 5, size + more], [frame + 13, size], [length, size]);

export const sway = (degrees, length, middle = 0) =>
  keys([0, middle - degrees], [length / 2, middle + degrees], [length, middle - degrees]);

/** Comes with a bounce at a frame and stays. */
export const pop = (frame, size = 100) => keys([frame, 0, 'spring'], [frame + 14, size]);

/** Is there at first, goes, and comes back with a bounce before the loop ends. */
export const again = (leave, back, size = 100) =>
  keys([0, size], [leave, size, 'in'], [leave + 6, 0], [back, 0, 'spring'], [back + 14, size]);

/** Rises from a place, growing and then fading; for hearts and sparks that fly off. */
export const flyOff = (from, to, start, length, size) => ({
  at: keys([start, from, 'out'], [start + length, to]),
  scale: keys([start, 0, 'spring'], [start + length * 0.35, size], [start + length, size * 0.7]),
  opacity: keys([start, 100], [start + length * 0.65, 100, 'linear'], [start + length, 0]),
  show: [start, start + length],
});
