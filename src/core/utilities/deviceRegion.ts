import {getCalendars, getLocales} from 'expo-localization';

// Read once: the application restarts when the device's locale changes.
const locale = getLocales()[0];
const country = (locale?.regionCode ?? '').toUpperCase();

const IMPERIAL_COUNTRIES = ['US', 'LR', 'MM'];

export const isMonthFirst = country === 'US';

export const uses24HourClock = getCalendars()[0]?.uses24hourClock ?? false;

export const usesMetricSystem = locale?.measurementSystem
  ? locale.measurementSystem !== 'us'
  : !IMPERIAL_COUNTRIES.includes(country);
