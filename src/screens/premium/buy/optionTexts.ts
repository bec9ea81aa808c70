import {strings} from '@/resources/strings';
import type {PremiumPackageOption} from '@/services/purchases/catalogue/premiumOptions';

type Length = Pick<PremiumPackageOption, 'duration' | 'durationWeeks'>;
type Priced = Length & Pick<PremiumPackageOption, 'priceWithSign'>;
type Forms = Record<'week' | 'weeks' | 'month' | 'months', string>;

const countOf = ({duration, durationWeeks}: Length) => durationWeeks || duration;

const formOf = (option: Length, {week, weeks, month, months}: Forms) => {
  const [one, several] = option.durationWeeks ? [week, weeks] : [month, months];
  return countOf(option) === 1 ? one : several;
};

/** "3 months" */
export const lengthText = (option: Length) =>
  strings.formatString(
    formOf(option, {
      week: strings['buy-premium-screen-duration-weeks-single'],
      weeks: strings['buy-premium-screen-duration-weeks-plural'],
      month: strings['buy-premium-screen-duration-single'],
      months: strings['buy-premium-screen-duration-plural'],
    }),
    countOf(option),
  );

/** "Only $59.99 Every 3 Months" */
export const renewalLine = (option: Priced) =>
  strings.formatString(
    formOf(option, {
      week: strings['buy-premium-screen-every-week'],
      weeks: strings['buy-premium-screen-every-weeks'],
      month: strings['buy-premium-screen-every-month'],
      months: strings['buy-premium-screen-every-months'],
    }),
    option.priceWithSign,
    countOf(option),
  );

export const renewalTerms = (option: Priced) =>
  strings.formatString(
    formOf(option, {
      week: strings['buy-premium-screen-subscription-details-week-1'],
      weeks: strings['buy-premium-screen-subscription-details-week-2'],
      month: strings['buy-premium-screen-subscription-details-1'],
      months: strings['buy-premium-screen-subscription-details-2'],
    }),
    countOf(option),
    option.priceWithSign,
  );

/** Analytics know "week" and "months" only, whatever the number. */
export const trackedLength = (option: Length) =>
  `${countOf(option)} ${option.durationWeeks ? 'week' : 'months'}`;
