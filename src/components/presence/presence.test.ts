import {timeInterval} from '@/core/timeInterval';
import {dotLevel, longLastSeen, shortLastSeen, timeAway, wasOnlineLately} from './presence';

const {second, minute, hour} = timeInterval;

test.each([
  [-hour, 'full', 'Online', 'Online'],
  [minute, 'full', 'Online', 'Online'],
  [30 * minute, 'full', '30 min ago', 'Last seen 30 m ago'],
  [hour - 20 * second, 'full', '60 min ago', 'Last seen less than an hour ago'],
  [hour, 'full', '1 h ago', 'Last seen less than an hour ago'],
  [70 * minute, 'half', '1 h ago', 'Last seen less than 2 hours ago'],
  [3 * hour, 'half', '3 h ago', 'Last seen less than 3 hours ago'],
  [24 * hour - 20 * minute, 'half', '24 h ago', 'Last seen today'],
  [25 * hour, 'half', '1 day ago', 'Last seen yesterday'],
  [72 * hour, 'half', '3 days ago', 'Last seen 3 days ago'],
  [168 * hour, 'empty', '7 days ago', 'Last seen 7 days ago'],
  [168.5 * hour, undefined, '7 days ago', 'Last seen 7 days ago'],
  [169 * hour, undefined, undefined, 'Last seen 7 days ago'],
  [169 * hour + 1, undefined, undefined, 'Last seen more than a week ago'],
])('%d ms away: dot %s, "%s", "%s"', (away, ...shown) => {
  expect([dotLevel(away), shortLastSeen(away), longLastSeen(away)]).toEqual(shown);
});

test('who counts as online needs no time; anybody else does', () => {
  expect(timeAway({isOnline: true, lastOnline: '2020-01-01T00:00:00Z'})).toBe(0);
  expect(timeAway({isOnline: true})).toBe(0);
  expect(timeAway({lastOnline: ''})).toBeUndefined();
});

test('an unreadable time reads as now, but earns no pill', () => {
  expect(timeAway({lastOnline: 'soon'})).toBe(0);
  expect(wasOnlineLately('soon')).toBe(false);
});
