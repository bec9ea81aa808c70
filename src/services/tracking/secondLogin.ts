import {timeInterval} from '@/core/timeInterval';

const NEW_SESSION_AFTER = timeInterval.hour / 2;
const WINDOW = timeInterval.day;

/** Times in milliseconds; absent what has not happened yet. */
export type Logins = {backgroundTime?: number; windowStart?: number; isTracked: boolean};

/**
 * What a return to the application means: the first new session opens a window of a day, the second
 * one in it is to be reported, once.
 */
export const onReturn = ({backgroundTime, windowStart, isTracked}: Logins, now: number) => {
  if (backgroundTime && now - backgroundTime < NEW_SESSION_AFTER) {
    return 'same-session';
  }
  if (!windowStart || now - windowStart >= WINDOW) {
    return 'first-login';
  }
  return isTracked ? 'later-login' : 'second-login';
};
