import {isDropped} from './dropped';

/** Where caught failures go; the logger takes it over when it starts. */
let report = (place: string, error: unknown) => console.error(place, error);

export const reportFailuresTo = (reporter: typeof report) => {
  report = reporter;
};

/** Of a failed request only status and message are told: its other fields hold the session token. */
const withoutSecrets = (error: unknown) => {
  const isFault = error instanceof Error && !('isAxiosError' in error);
  if (isFault || typeof error !== 'object' || error === null) {
    return error;
  }
  const {status, message} = error as {status?: unknown; message?: unknown};
  return [status, message].filter(Boolean).join(' ') || 'Unknown failure';
};

/** For work that should not fail and that nobody waits for: `.catch(logFailure('Storing notes'))`. */
export const logFailure =
  (place: string) =>
  (error: unknown): undefined => {
    if (!isDropped(error)) {
      report(place, withoutSecrets(error));
    }
  };

/** This may fail, and that is fine: `preload().catch(ignoreFailure)`. */
export const ignoreFailure = (): undefined => undefined;

/** Runs `work`; what it throws is reported and stops nobody else. */
export const guard = <T>(place: string, work: () => T): T | undefined => {
  try {
    return work();
  } catch (error) {
    return logFailure(place)(error);
  }
};
