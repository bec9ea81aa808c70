import {within} from '@/core/within';

const LONGEST_WAIT = 3000;

/**
 * The way to a screen of the draw does not wait for a silent server: the screens follow whatever
 * comes later. Without an answer the store holds what was known before.
 */
export const isAnsweredSoon = (reading: Promise<unknown>) =>
  within(LONGEST_WAIT, reading).then(
    () => true,
    () => false,
  );
