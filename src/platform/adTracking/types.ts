/** "undecided": the system can still ask the member. */
export type TrackingPermission = 'undecided' | 'granted' | 'refused';

/** Whether the member may be followed for advertising; the question belongs to iOS. */
export interface AdTracking {
  /** The system's version, such as "17.2". */
  systemVersion: string;
  permission(): Promise<TrackingPermission>;
  /** Shows the system's question when it can still be asked. */
  request(): Promise<TrackingPermission>;
  /** Tells the Facebook library. */
  setAdvertiserTracking(isAllowed: boolean): void;
}
