import {
  type DateDigits,
  dateText,
  dateTimeText,
  localDigits,
  minusYears,
  readDigits,
} from './calendar';

// The server's dates read "2024-03-05T14:07:09Z", calendar dates "1990-05-17". A birthday is a
// calendar date that travels as midnight: its digits stay, whatever the zone.

type Absent = null | undefined;

const ZONE = /(?:(Z)|([+-])(\d{2}):?(\d{2}))$/;
const FRACTION = /:\d{2}\.(\d+)/;

export const formatLocalDateToApi = (date: string | Absent) => {
  const digits = date ? readDigits(date) : undefined;
  return digits && `${dateText(digits)}T00:00:00Z`;
};

export const formatApiDateToLocal = (date: string | Absent) => {
  const digits = date ? readDigits(date) : undefined;
  return digits && dateText(digits);
};

const utcTime = ({year, month, day, hours, minutes, seconds}: DateDigits) =>
  Date.UTC(year, month - 1, day, hours, minutes, seconds);

const localTime = ({year, month, day, hours, minutes, seconds}: DateDigits) =>
  new Date(year, month - 1, day, hours, minutes, seconds).getTime();

/** The moment in milliseconds. A text without a zone is local time. */
export const formatApiDateToTimestamp = (date: string | Absent) => {
  const digits = date ? readDigits(date) : undefined;
  if (!date || !digits) {
    return undefined;
  }
  const milliseconds = Math.floor(Number(`0.${date.match(FRACTION)?.[1] ?? 0}`) * 1000);
  const zone = date.includes(':') ? date.match(ZONE) : null;
  if (!zone) {
    return localTime(digits) + milliseconds;
  }
  const [, , sign, hours = 0, minutes = 0] = zone;
  const offset = (Number(hours) * 60 + Number(minutes)) * 60_000 * (sign === '-' ? -1 : 1);
  return utcTime(digits) + milliseconds - offset;
};

export const formatTimestampToApiDate = (timestamp: number | Absent) => {
  const date = new Date(timestamp || Number.NaN);
  return Number.isNaN(date.getTime()) ? undefined : date.toISOString().replace(/\.\d{3}Z$/, 'Z');
};

/** Unlike `formatApiDateToLocal` the calendar date that the device shows at that moment. */
export const formatApiDateToLocalDateFns = (date: string) =>
  dateText(localDigits(new Date(formatApiDateToTimestamp(date) ?? Number.NaN)));

/** Midnight UTC of today's local calendar date, that many years ago. */
export const dateMinusYears = (years: number) => {
  const {year, month, day} = minusYears(localDigits(new Date()), years);
  return new Date(Date.UTC(year, month - 1, day));
};

export const formatAgeToApiDate = (years: number | Absent) =>
  years ? dateTimeText(minusYears(localDigits(new Date()), years)) : undefined;
