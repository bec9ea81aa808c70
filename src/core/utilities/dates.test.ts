/*
 * Checks the conversions between API dates, timestamps and ages, and then the dates shown on
 * screen. The clock is stopped on a leap day, so results that depend on the current time are
 * fixed. The first table calls the modules imported here, while the second part loads displayDates
 * anew for each region, because its format hangs on constants set at import.
 */
import {ageFromBirthDate} from './ageFromBirthDate';
import {
  dateMinusYears,
  formatAgeToApiDate,
  formatApiDateToLocal,
  formatApiDateToTimestamp,
  formatLocalDateToApi,
  formatTimestampToApiDate,
} from './apiDates';

// Months count from 0, so this is 29 February 2024, 14:07:09 in the zone of the machine. Ages,
// "today" and "this week" below are all measured from it.
beforeEach(() => jest.useFakeTimers({now: new Date(2024, 1, 29, 14, 7, 9)}));
afterEach(() => jest.useRealTimers());

// The rows hold functions, not results: Jest builds the table before beforeEach has stopped the
// clock, so a call made here would see the real time.
test.each([
  [
    'a calendar date travels as midnight',
    () => formatLocalDateToApi('1990-05-17'),
    '1990-05-17T00:00:00Z',
  ],
  ['single digits are read too', () => formatLocalDateToApi('1990-5-7'), '1990-05-07T00:00:00Z'],
  ['there is no month 13', () => formatLocalDateToApi('1990-13-01'), undefined],
  ['nor a 30 February', () => formatLocalDateToApi('2024-02-30'), undefined],
  [
    'the digits stay, whatever the zone',
    () => formatApiDateToLocal('1990-05-17T23:30:00Z'),
    '1990-05-17',
  ],
  ['text that is no date', () => formatApiDateToLocal('soon'), undefined],
  ['UTC', () => formatApiDateToTimestamp('2024-03-05T14:07:09Z'), Date.UTC(2024, 2, 5, 14, 7, 9)],
  [
    'a fraction',
    () => formatApiDateToTimestamp('2024-03-05T14:07:09.250Z'),
    Date.UTC(2024, 2, 5, 14, 7, 9, 250),
  ],
  [
    'an offset',
    () => formatApiDateToTimestamp('2024-03-05T14:07:09+02:00'),
    Date.UTC(2024, 2, 5, 12, 7, 9),
  ],
  [
    'local time',
    () => formatApiDateToTimestamp('2024-03-05T14:07:09'),
    new Date(2024, 2, 5, 14, 7, 9).getTime(),
  ],
  [
    'a date alone is local too',
    () => formatApiDateToTimestamp('2024-03-05'),
    new Date(2024, 2, 5).getTime(),
  ],
  [
    'a moment in UTC',
    () => formatTimestampToApiDate(Date.UTC(2024, 2, 5, 14, 7, 9)),
    '2024-03-05T14:07:09Z',
  ],
  ['0 counts as absent', () => formatTimestampToApiDate(0), undefined],
  ['no moment', () => formatTimestampToApiDate(Number.NaN), undefined],
  ['a leap day has no brother', () => dateMinusYears(19).toISOString(), '2005-02-28T00:00:00.000Z'],
  ['an age', () => formatAgeToApiDate(18), '2006-02-28T14:07:09Z'],
  ['a birthday today', () => ageFromBirthDate('2000-02-29T00:00:00Z'), 24],
  ['a birthday to come', () => ageFromBirthDate('2000-03-02T00:00:00Z'), 23],
  ['born this year', () => ageFromBirthDate('2024-01-01T00:00:00Z'), 0],
])('%s', (_, work, expected) => expect(work()).toBe(expected));

describe('dates on screen', () => {
  // doMock is not hoisted, so it can take the region as an argument. It must come before the
  // require, and isolateModules gives a fresh registry; otherwise the second region would get the
  // module loaded for the first.
  const load = (region: object) => {
    jest.doMock('./deviceRegion', () => region);
    let dates!: typeof import('./displayDates');
    jest.isolateModules(() => {
      dates = require('./displayDates');
    });
    return dates;
  };
  // 29 February 2024 was a Thursday.
  const TIMES = {
    today: new Date(2024, 1, 29, 0, 5),
    thisWeek: new Date(2024, 1, 25, 9),
    lastWeek: new Date(2024, 1, 24, 23, 59),
    lastYear: new Date(2023, 11, 5),
  };

  test.each([
    {
      region: {isMonthFirst: true, uses24HourClock: false},
      shown: ['12:05 AM', 'Sun 25', 'Feb 24', '12.05.2023'],
      long: 'Dec 5, 2023',
    },
    {
      region: {isMonthFirst: false, uses24HourClock: true},
      shown: ['00:05', '25 Sun', '24 Feb', '05.12.2023'],
      long: '5 Dec 2023',
    },
  ])('$region', ({region, shown, long}) => {
    const {getMessageDisplayDate, getDisplayDate} = load(region);
    // The texts in shown follow the order of the keys in TIMES. Sunday the 25th opens the current
    // week, while one minute before it, on the 24th, already counts as last week.
    expect(Object.values(TIMES).map(time => getMessageDisplayDate(time.getTime()))).toEqual(shown);
    expect(getDisplayDate(TIMES.lastYear.getTime(), true)).toBe(long);
    expect(getDisplayDate(TIMES.today.getTime())).toBe(shown[0]);
    // Today's time would give a clock time; forceDate asks for the day instead.
    expect(getDisplayDate(TIMES.today.getTime(), false, true)).toMatch(/Feb/);
  });
});
