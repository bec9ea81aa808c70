import type {Observable} from 'rxjs';

/** What the application shows on the lock screen while it is closed. */
export interface LiveActivities {
  /** The token with which the server starts one, and each later one. */
  pushTokenForStart$: Observable<string>;
  /** Tells the system how they look. */
  initialize(): Promise<void>;
  /** The system hands out the token only to an application that has shown one. */
  startAndEndImmediately(): Promise<void>;
  /** The member came through one of them: that is reported, and all end. */
  trackOpenAndEndAllActivities(): void;
}
