export type EventValues = Record<string, unknown>;

/** A copy, because several trackers get the same values. */
export const withTimestamp = (values?: EventValues): EventValues => ({
  ...values,
  timestamp: values?.timestamp || Date.now(),
});
