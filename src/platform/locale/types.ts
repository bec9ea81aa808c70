/** The language and customs that the device is set to. */
export interface Locale {
  /** As the device names it: "en-US" or "en_US"; empty when it names none. */
  identifier(): string;
  /** Two upper-case letters, or nothing. */
  country(): string | undefined;
  usesMetricSystem(): boolean;
  uses24HourClock(): boolean;
  onChange(listener: () => void): {remove(): void};
}
