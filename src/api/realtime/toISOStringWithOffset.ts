/*
 * Moves the instant by the zone's offset, so that `toISOString`, which prints UTC, gives the local
 * digits, then puts the signed offset where its "Z" stood.
 */
import {timeInterval} from '@/core/timeInterval';
import {padded} from '@/core/utilities/calendar';

/** Local time with its distance from UTC: 2024-03-05T16:07:09.000+02:00. */
export const toISOStringWithOffset = (date: Date) => {
  const behindUtc = date.getTimezoneOffset();
  const local = new Date(date.getTime() - behindUtc * timeInterval.minute);
  // The sign is chosen apart: -330 gives 330, thus "+" and 05:30.
  const minutes = Math.abs(behindUtc);
  return [
    local.toISOString().slice(0, 23),
    behindUtc > 0 ? '-' : '+',
    `${padded(Math.floor(minutes / 60))}:${padded(minutes % 60)}`,
  ].join('');
};
