import {type DateDigits, dateText, daysInMonth, readDigits} from '@/core/utilities/calendar';

// All dates are calendar dates, "1990-05-17": a birthday is the same day in every zone.

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

const numbers = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, index) => String(first + index));

const digits = (date: string) => readDigits(date) as DateDigits;

export type DatePart = 'day' | 'month' | 'year';

/** The rows of each wheel and the ones that a date stands at. */
export const dateRows = (date: string, earliest: string, latest: string) => {
  const {year, month, day} = digits(date);
  const firstYear = digits(earliest).year;
  return {
    day: {rows: numbers(1, daysInMonth(year, month)), index: day - 1},
    month: {rows: MONTHS, index: month - 1},
    year: {rows: numbers(firstYear, digits(latest).year), index: year - firstYear},
  };
};

/** The date after one wheel was turned: the nearest that exists and is allowed. */
export const turnDate = (
  date: string,
  part: DatePart,
  index: number,
  [earliest, latest]: [earliest: string, latest: string],
) => {
  const first = part === 'year' ? digits(earliest).year : 1;
  const wanted = {...digits(date), [part]: first + index};
  const day = Math.min(wanted.day, daysInMonth(wanted.year, wanted.month));
  const turned = dateText({...wanted, day});
  return turned < earliest ? earliest : turned > latest ? latest : turned;
};
