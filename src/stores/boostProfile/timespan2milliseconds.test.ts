import {timespan2milliseconds} from './timespan2milliseconds';

test.each([
  ['00:00:01', 1000],
  ['1.02:03:04', 93_784_000],
  ['00:90:00', 5_400_000],
  ['12:00', 43_200_000],
  ['1.2.3:00:00', 3_600_000],
  ['-1:00:00', -3_600_000],
  ['00:00:01.5000000', 1000],
  ['', 0],
])('%s', (span, milliseconds) => expect(timespan2milliseconds(span)).toBe(milliseconds));
