/** The server counts in kilometres, members in miles. */
const KILOMETRES_IN_MILE = 1.609;

/** At least one: nobody is shown as standing next to somebody else. */
export const kmsToMiles = (kms: number | null | undefined) =>
  Math.round((kms ?? 0) / KILOMETRES_IN_MILE) || 1;

export const milesToKms = (miles: number) => Math.round(miles * KILOMETRES_IN_MILE);
