import {ofLastDraw} from './drawResult';

const CONFIG = {startDate: '2025-02-05T00:00:00.000Z', dailyDrawEndTime: '17:00:00'};

const at = (time: string) => Date.parse(`2026-01-${time}-08:00`);

test.each([
  ['14T18:00', '14T23:00', true],
  ['14T18:00', '15T16:59:50', true],
  ['14T18:00', '15T17:00', false],
  ['14T16:59', '14T17:01', false],
  // The countdown ends, and asks, up to a second early.
  ['14T16:59:59.100', '14T17:01', true],
  ['14T16:59', '14T16:59:59.100', false],
])('a result asked for at %s is still the last one at %s: %s', (askedAt, now, isLast) => {
  const result = {isWinner: false, askedAt: at(askedAt)};
  expect(ofLastDraw(result, CONFIG, at(now))).toEqual(isLast ? result : {});
});
