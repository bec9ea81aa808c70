import {timeInterval} from '@/core/timeInterval';
import {padded} from '@/core/utilities/calendar';

const {day, hour, minute, second} = timeInterval;

/** A month after the 31st of January is the last of February. */
const plusMonths = (date: Date, months: number) => {
  const later = new Date(date);
  later.setMonth(date.getMonth() + months);
  if (later.getDate() !== date.getDate()) {
    later.setDate(0);
  }
  return later;
};

/** What remains of the time when whole months are taken off. */
const withoutMonths = (now: Date, end: Date) => {
  const months = (end.getFullYear() - now.getFullYear()) * 12 + end.getMonth() - now.getMonth();
  const rest = end.getTime() - plusMonths(now, months).getTime();
  return rest >= 0 ? rest : end.getTime() - plusMonths(now, months - 1).getTime();
};

/**
 * A countdown's digits. Days are also part of the hours. Whole months are left out: no countdown of
 * ours runs for that long.
 */
export const timeLeft = (now: Date, end: Date) => {
  const rest = end < now ? 0 : withoutMonths(now, end);
  return {
    days: padded(Math.floor(rest / day)),
    hours: padded(Math.floor(rest / hour)),
    minutes: padded(Math.floor((rest % hour) / minute)),
    seconds: padded(Math.floor((rest % minute) / second)),
  };
};
