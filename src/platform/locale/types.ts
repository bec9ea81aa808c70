/** The language that the device is set to. */
export interface Locale {
  /** As the device names it: "en-US" or "en_US"; empty when it names none. */
  identifier(): string;
  onChange(listener: () => void): {remove(): void};
}
