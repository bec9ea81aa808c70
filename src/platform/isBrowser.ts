/** The application runs in a browser, not on a phone. */
export const isBrowser = false;
