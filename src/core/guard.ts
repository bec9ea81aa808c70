/** Where caught failures go; the logger takes it over when it starts. */
let report = (place: string, error: unknown) => console.error(place, error);

export const reportFailuresTo = (reporter: typeof report) => {
  report = reporter;
};

/** Runs `work`; what it throws is reported and stops nobody else. */
export const guard = <T>(place: string, work: () => T): T | undefined => {
  try {
    return work();
  } catch (error) {
    report(place, error);
    return undefined;
  }
};
