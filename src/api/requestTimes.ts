export const REQUEST_TIME = 30_000;
/** Requests that something waits for at the start, or that are repeated at once. */
export const QUICK_REQUEST_TIME = 10_000;
