import {timeInterval} from '@/core/timeInterval';

// A "reading" is what the clocks of Los Angeles show, as the milliseconds at which clocks in UTC
// show the same. Its days all have 24 hours, and the device's own zone has no part in it.

let clock: Intl.DateTimeFormat | undefined;

/** Made when first needed: that takes a phone some tens of milliseconds. */
const getClock = () => {
  clock ??= new Intl.DateTimeFormat('en-US', {
    timeZone: 'America/Los_Angeles',
    hourCycle: 'h23',
    hour: 'numeric',
  });
  return clock;
};

/** How far Los Angeles is behind UTC at an instant; always whole hours. */
const lagAt = (instant: number) => {
  const hour = Number.parseInt(getClock().format(instant), 10);
  return ((new Date(instant).getUTCHours() - hour + 24) % 24) * timeInterval.hour;
};

export const readingAt = (instant: number) => instant - lagAt(instant);

export const instantOf = (reading: number) => {
  if (Number.isNaN(reading)) {
    return new Date(Number.NaN);
  }
  // The first guess is an hour off when the clocks change in between.
  const guess = reading + lagAt(reading);
  return new Date(reading + lagAt(guess));
};
