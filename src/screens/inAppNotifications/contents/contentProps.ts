/** What the banner gives to each content. */
export type ContentProps = {
  /** Lets the banner slide in and stay for so many milliseconds, or for the configured time. */
  onReadyForDisplay: (displayTime?: number) => void;
  hide: () => void;
};
