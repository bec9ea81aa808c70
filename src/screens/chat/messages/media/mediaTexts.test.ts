/*
 * Checks the wording of durations, ages and one-view notes, mostly at the values where a unit or a
 * phrase changes.
 */
import {timeInterval} from '@/core/timeInterval';
import {getMessageFullDate} from '@/core/utilities/displayDates';
import {capturedText, durationText, oneViewText} from './mediaTexts';

const {minute, day} = timeInterval;
/**
 * Months count from 0, so this is noon on 15 June. It is passed as `now`, which keeps the ages
 * free of the real clock.
 */
const NOW = Date.UTC(2026, 5, 15, 12);

// Parts of a second are cut, not rounded: 9999 ms stays at 9 seconds.
test.each([
  [9999, '00:09'],
  [75_000, '01:15'],
  [600_000, '10:00'],
  [3_723_000, '01:02:03'],
])('a video of %i ms reads %s', (duration, text) => expect(durationText(duration)).toBe(text));

// A negative age is a time ahead of the clock. 29 days is the first age that gives a date.
test.each([
  [-minute, 'just now'],
  [4 * minute - 1, 'just now'],
  [4 * minute, '4 min ago'],
  [90 * minute, '1h ago'],
  [day, '1d ago'],
  [10 * day, '1w ago'],
  [29 * day - 1, '4w ago'],
  [29 * day, getMessageFullDate(NOW - 29 * day)],
])('a photo of %i ms ago was captured %s', (age, text) =>
  expect(capturedText(NOW - age, NOW)).toBe(`Captured ${text}`),
);

test.each([
  {
    oneView: {disappearTime: 0, outgoing: true},
    text: 'You sent a one-view photo. They can view it only once.',
  },
  {
    oneView: {disappearTime: 100, outgoing: false, name: 'Tom', isVideo: true},
    text: 'Tom sent you a one-view video. You can view it only once for 0.10 seconds',
  },
  {
    oneView: {disappearTime: 10_000, outgoing: true, name: 'Tom'},
    text: 'You sent a one-view photo. Tom can view it only once for 10 second.',
  },
])('$text', ({oneView, text}) => expect(oneViewText(oneView)).toBe(text));
