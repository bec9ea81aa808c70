const HOUR = 3_600_000;
const NEW_SESSION_AFTER = HOUR / 2;
const WINDOW = 24 * HOUR;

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
