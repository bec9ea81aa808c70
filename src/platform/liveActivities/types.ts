/** What the application shows on the lock screen while it is closed. */
export interface LiveActivities {
  /** The member came through one of them: that is reported, and all end. */
  trackOpenAndEndAllActivities(): void;
}
