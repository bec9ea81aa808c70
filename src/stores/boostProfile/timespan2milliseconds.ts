import {timeInterval} from '@/core/timeInterval';

/** The number that a text begins with, 0 without one. */
const numberOf = (text = '') => Number.parseInt(text, 10) || 0;

/** Reads the server's spans of time: "[days.]hh:mm:ss". */
export const timespan2milliseconds = (span: string) => {
  const [first = '', minutes, seconds] = span.split(':');
  const parts = first.split('.');
  const [days, hours] = parts.length === 2 ? parts : ['', parts[0]];
  return (
    numberOf(seconds) * timeInterval.second +
    numberOf(minutes) * timeInterval.minute +
    numberOf(hours) * timeInterval.hour +
    numberOf(days) * timeInterval.day
  );
};
