/*
 * Checks zero, whole-hour and half-hour distances from UTC. Each date gets its own
 * `getTimezoneOffset`, so the zone of the machine does not matter.
 */
import {toISOStringWithOffset} from './toISOStringWithOffset';

test.each([
  {behindUtc: 0, text: '2024-03-05T14:07:09.050+00:00'},
  {behindUtc: -120, text: '2024-03-05T16:07:09.050+02:00'},
  {behindUtc: 300, text: '2024-03-05T09:07:09.050-05:00'},
  {behindUtc: -330, text: '2024-03-05T19:37:09.050+05:30'},
])('$text', ({behindUtc, text}) => {
  const date = new Date('2024-03-05T14:07:09.050Z');
  date.getTimezoneOffset = () => behindUtc;
  expect(toISOStringWithOffset(date)).toBe(text);
});
