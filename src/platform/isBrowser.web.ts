/**
 * Holds in the browser, where it takes the place of the phone's `false`.
 */
export const isBrowser = true;
