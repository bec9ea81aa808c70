import {timeInterval} from '@/core/timeInterval';
import {padded} from '@/core/utilities/calendar';

const {day, hour, minute, second} = timeInterval;

/** A countdown's digits. Days are also part of the hours. */
export const timeLeft = (now: Date, end: Date) => {
  const rest = Math.max(0, end.getTime() - now.getTime());
  return {
    days: padded(Math.floor(rest / day)),
    hours: padded(Math.floor(rest / hour)),
    minutes: padded(Math.floor((rest % hour) / minute)),
    seconds: padded(Math.floor((rest % minute) / second)),
  };
};
