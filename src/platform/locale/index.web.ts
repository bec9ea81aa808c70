import type {Locale} from './types';

const ownLocale = () => new Intl.Locale(navigator.language || 'en-US');

export const locale: Locale = {
  identifier: () => navigator.language || 'en-US',
  country: () => ownLocale().maximize().region,
  // Only these measure people in feet and roads in miles.
  usesMetricSystem: () => !['US', 'LR', 'MM'].includes(ownLocale().maximize().region ?? ''),
  uses24HourClock: () =>
    !new Intl.DateTimeFormat(navigator.language, {hour: 'numeric'}).resolvedOptions().hour12,
  onChange: listener => {
    addEventListener('languagechange', listener);
    return {remove: () => removeEventListener('languagechange', listener)};
  },
};
