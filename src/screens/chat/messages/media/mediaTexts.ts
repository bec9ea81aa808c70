/*
 * Builds the words on photos and videos: a length, the age of a capture and the note on a one-view
 * medium. Times come in milliseconds and are divided by the units of `timeInterval`.
 */
import {timeInterval} from '@/core/timeInterval';
import {padded} from '@/core/utilities/calendar';
import {getMessageFullDate} from '@/core/utilities/displayDates';
import {strings} from '@/resources/strings';

const {second, minute, hour, day, week} = timeInterval;

/** "01:15", and "01:02:03" from an hour on. */
export const durationText = (duration: number) => {
  const hours = Math.floor(duration / hour);
  // 3_723_000 holds 1 hour; the 123_000 left hold 2 minutes, and the last 3000 are 3 seconds:
  // "01:02:03".
  const rest = [Math.floor((duration % hour) / minute), Math.floor((duration % minute) / second)];
  return (hours ? [hours, ...rest] : rest).map(part => padded(part)).join(':');
};

/**
 * The limits must rise, as the first one above the age is taken. 90 minutes is past `hour` but
 * under `day`, and 1.5 hours is cut to "1h".
 */
const AGES = [
  {under: hour, unit: minute, suffix: ' min'},
  {under: day, unit: hour, suffix: 'h'},
  {under: week, unit: day, suffix: 'd'},
  {under: 29 * day, unit: week, suffix: 'w'},
];

export const capturedText = (time: number | undefined, now = Date.now()) => {
  // A missing time and one ahead of the clock also read as just now.
  if (!time || now - time < 4 * minute) {
    return 'Captured just now';
  }
  const age = AGES.find(({under}) => now - time < under);
  return age
    ? `Captured ${Math.floor((now - time) / age.unit)}${age.suffix} ago`
    : `Captured ${getMessageFullDate(time)}`;
};

export type OneView = {
  /** Milliseconds; 0 sets no limit. */
  disappearTime: number;
  outgoing: boolean;
  name?: string;
  isVideo?: boolean;
};

export const oneViewText = ({disappearTime, outgoing, name = 'They', isVideo}: OneView) => {
  const key = `${outgoing ? 'outgoing' : 'incoming'}-disappearing-message` as const;
  const medium = isVideo ? 'video' : 'photo';
  if (disappearTime === 0) {
    return strings.formatString(strings[`${key}-once`], name, medium);
  }
  const seconds = disappearTime / second;
  // These three lengths are written with two decimals, 100 as "0.10"; others go in as the plain
  // number, 10_000 as 10.
  return [100, 250, 500].includes(disappearTime)
    ? strings.formatString(strings[`${key}-sec-2`], name, seconds.toFixed(2), medium)
    : strings.formatString(strings[`${key}-sec-1`], name, seconds, medium);
};
