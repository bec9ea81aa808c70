import {runInThisContext} from 'node:vm';
import {claimEndOf, drawEndOf, getTimerEndTimeByTimeOnly} from './schedule';

// A test's `process` is a copy; only the real one moves the clocks.
const {env}: NodeJS.Process = runInThisContext('process');
const ownZone = env.TZ ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
afterEach(() => {
  env.TZ = ownZone;
});

const endsAt = (now: string, startDate = '2025-02-05T00:00:00.000Z') =>
  [drawEndOf, claimEndOf].map(endOf => endOf({startDate}, new Date(now)));

describe.each([
  ['America/Los_Angeles', 480],
  ['UTC', 0],
  ['Europe/Berlin', -60],
  ['Asia/Kathmandu', -345],
  ['Pacific/Kiritimati', -840],
  ['Pacific/Pago_Pago', 660],
])('on a device in %s', (zone, minutesBehind) => {
  test.each([
    // Now, the draw's end, the claim's end.
    ['2026-01-14T16:59:59-08:00', '2026-01-14T17:00-08:00', '2026-01-15T00:00-08:00'],
    ['2026-01-14T17:00:00-08:00', '2026-01-14T17:00-08:00', '2026-01-15T00:00-08:00'],
    ['2026-01-14T17:00:01-08:00', '2026-01-15T17:00-08:00', '2026-01-15T00:00-08:00'],
    ['2026-01-14T23:59:59-08:00', '2026-01-15T17:00-08:00', '2026-01-15T00:00-08:00'],
    ['2026-01-15T00:00:01-08:00', '2026-01-15T17:00-08:00', '2026-01-16T00:00-08:00'],
    // Los Angeles changes its clocks on 8 March and 1 November, Berlin on 29 March.
    ['2026-03-07T18:00:00-08:00', '2026-03-08T17:00-07:00', '2026-03-08T00:00-08:00'],
    ['2026-03-08T01:00:00-08:00', '2026-03-08T17:00-07:00', '2026-03-09T00:00-07:00'],
    ['2026-03-29T02:30:00-07:00', '2026-03-29T17:00-07:00', '2026-03-30T00:00-07:00'],
    ['2026-10-31T18:00:00-07:00', '2026-11-01T17:00-08:00', '2026-11-01T00:00-07:00'],
    ['2026-11-01T01:30:00-08:00', '2026-11-01T17:00-08:00', '2026-11-02T00:00-08:00'],
  ])('at %s the draw ends at %s and the claim at %s', (now, drawEnd, claimEnd) => {
    env.TZ = zone;
    expect(new Date('2026-01-14').getTimezoneOffset()).toBe(minutesBehind);
    expect(endsAt(now)).toEqual([new Date(drawEnd), new Date(claimEnd)]);
  });
});

test.each([
  ['America/Los_Angeles', '2026-02-10T17:00-08:00', '2026-02-11T00:00-08:00'],
  ['UTC', '2026-02-10T17:00-08:00', '2026-02-12T00:00-08:00'],
  ['Asia/Tokyo', '2026-02-11T17:00-08:00', '2026-02-12T00:00-08:00'],
])('a start that lies ahead is read off the calendar of %s', (zone, drawEnd, claimEnd) => {
  env.TZ = zone;
  expect(endsAt('2026-01-14T12:00Z', '2026-02-10T00:00:00.000Z')).toEqual([
    new Date(drawEnd),
    new Date(claimEnd),
  ]);
});

test.each([
  ['5', '2026-03-08T05:00:00.250-07:00'],
  ['12:30', '2026-03-07T12:30:00.250-08:00'],
  [undefined, '2026-03-08T00:00:00.250-08:00'],
  ['noon', 'no time'],
])('the time of day %s is next shown at %s', (time, expected) => {
  const now = new Date('2026-03-07T12:00:00.250-08:00');
  expect(getTimerEndTimeByTimeOnly(time, now).getTime()).toBe(Date.parse(expected));
});
