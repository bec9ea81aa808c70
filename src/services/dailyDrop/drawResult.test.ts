import {initialDailyDropState} from '@/stores/benefits/dailyDrop';
import {drawResultOf} from './drawResult';

const state = {
  ...initialDailyDropState(),
  dailyDropConfig: {startDate: '2025-02-05T00:00:00.000Z', dailyDrawEndTime: '17:00:00'},
  dailyDropHistory: {isWinner: false},
};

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
  const asked = {...state, dailyDropHistoryTime: at(askedAt)};
  expect(drawResultOf(asked, at(now))).toEqual(isLast ? state.dailyDropHistory : {});
});

test('a result asked for before the server has drawn is none of this draw', () => {
  const asked = {...state, dailyDropHistoryTime: at('14T17:00:01')};
  const drawn = {...asked, dailyDropFinishedTime: at('14T17:00:02')};
  expect(drawResultOf(drawn, at('14T17:01'))).toEqual({});
});
