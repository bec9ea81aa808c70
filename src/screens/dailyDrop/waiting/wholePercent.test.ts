/*
 * Pins the rounding at a half, just below one, and at a full share.
 */
import {wholePercent} from './wholePercent';

test.each([
  [0.345, 35],
  [0.285, 29],
  [0.2849, 28],
  [1, 100],
])('%d is %d percent', (share, percent) => expect(wholePercent(share)).toBe(percent));
