/** The message that callers get when an outside account turned out to exist: it is signed in. */
export const AUTHORIZED = 'Authorized';

/** Tells this success from the failures, some of which are no records with a message. */
export const isAuthorized = (error: unknown) =>
  (error as {message?: unknown} | undefined)?.message === AUTHORIZED;
