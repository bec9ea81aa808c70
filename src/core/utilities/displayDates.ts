/*
 * Turns timestamps into the texts shown for dates and times, in the device's zone. The exported
 * functions split a timestamp into digits, choose a format by its distance from now, and hand the
 * digits to one of the small formatters. Those take the order of day and month and the kind of
 * clock from deviceRegion.
 */
import {type DateDigits, dateText, localDigits, padded} from './calendar';
import {isMonthFirst, uses24HourClock} from './deviceRegion';

const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');
const WEEKDAYS = 'Sun Mon Tue Wed Thu Fri Sat'.split(' ');

/**
 * On a 12-hour clock the remainder 0 stands for 12: hour 0 gives "12:05 AM", and hour 12 gives 12
 * with "PM".
 */
const clockTime = ({hours, minutes}: DateDigits) =>
  uses24HourClock
    ? `${padded(hours)}:${padded(minutes)}`
    : `${padded(hours % 12 || 12)}:${padded(minutes)} ${hours < 12 ? 'AM' : 'PM'}`;

const weekday = (date: Date) => {
  const name = WEEKDAYS[date.getDay()];
  return isMonthFirst ? `${name} ${date.getDate()}` : `${date.getDate()} ${name}`;
};

const shortDate = ({month, day}: DateDigits) =>
  isMonthFirst ? `${MONTHS[month - 1]} ${day}` : `${day} ${MONTHS[month - 1]}`;

const longDate = (digits: DateDigits) =>
  `${shortDate(digits)}${isMonthFirst ? ',' : ''} ${digits.year}`;

const numericDate = ({year, month, day}: DateDigits) =>
  [...(isMonthFirst ? [month, day] : [day, month]).map(part => padded(part)), year].join('.');

const isToday = (digits: DateDigits) => dateText(digits) === dateText(localDigits(new Date()));

/** Weeks run from Sunday to Saturday. */
const isThisWeek = (date: Date) => {
  const now = new Date();
  // May be zero or negative; the Date constructor then rolls back into the month before. On Friday
  // 1 March 2024 it is 1 - 5 = -4, which becomes 25 February.
  const sunday = now.getDate() - now.getDay();
  return (
    date >= new Date(now.getFullYear(), now.getMonth(), sunday) &&
    date < new Date(now.getFullYear(), now.getMonth(), sunday + 7)
  );
};

/** When a chat message came: the nearer, the shorter. */
export const getMessageDisplayDate = (timestamp: number) => {
  const date = new Date(timestamp);
  const digits = localDigits(date);
  if (isToday(digits)) {
    return clockTime(digits);
  }
  // Today lies in this week too, so it has to be tested first.
  if (isThisWeek(date)) {
    return weekday(date);
  }
  return digits.year === new Date().getFullYear() ? shortDate(digits) : numericDate(digits);
};

export const getMessageFullDate = (timestamp: number) =>
  numericDate(localDigits(new Date(timestamp)));

export const getDisplayDate = (timestamp: number, withYear = false, forceDate = false) => {
  const digits = localDigits(new Date(timestamp));
  if (!forceDate && isToday(digits)) {
    return clockTime(digits);
  }
  return withYear ? longDate(digits) : shortDate(digits);
};
