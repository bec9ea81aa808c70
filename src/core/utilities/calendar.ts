/** Digits of a date and time, without a zone. The month counts from 1. */
export type DateDigits = {
  year: number;
  month: number;
  day: number;
  hours: number;
  minutes: number;
  seconds: number;
};

const DATE_TIME =
  /^\s*(\d{4})-(\d{1,2})-(\d{1,2})(?:[T ](\d{1,2}):(\d{1,2})(?::(\d{1,2}))?|(?!\d))/;

export const daysInMonth = (year: number, month: number) =>
  new Date(Date.UTC(year, month, 0)).getUTCDate();

/** The digits that a text begins with, or nothing when they are no date. */
export const readDigits = (text: string): DateDigits | undefined => {
  const found = text.match(DATE_TIME);
  if (!found) {
    return undefined;
  }
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = found
    .slice(1)
    .map(part => Number(part ?? 0));
  const isDate = month >= 1 && month <= 12 && day >= 1 && day <= daysInMonth(year, month);
  const isTime = hours < 24 && minutes < 60 && seconds < 60;
  return isDate && isTime ? {year, month, day, hours, minutes, seconds} : undefined;
};

/** What the device's calendar and clock show at a time. */
export const localDigits = (date: Date): DateDigits => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
  hours: date.getHours(),
  minutes: date.getMinutes(),
  seconds: date.getSeconds(),
});

/** Back by whole calendar years; 29 February becomes the 28th. */
export const minusYears = (digits: DateDigits, years: number): DateDigits => {
  const year = digits.year - years;
  return {...digits, year, day: Math.min(digits.day, daysInMonth(year, digits.month))};
};

export const padded = (value: number, length = 2) => String(value).padStart(length, '0');

export const dateText = ({year, month, day}: DateDigits) =>
  `${padded(year, 4)}-${padded(month)}-${padded(day)}`;

export const dateTimeText = (digits: DateDigits) =>
  `${dateText(digits)}T${padded(digits.hours)}:${padded(digits.minutes)}:${padded(digits.seconds)}Z`;
