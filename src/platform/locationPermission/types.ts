import type {Observable} from 'rxjs';

export interface LocationPermission {
  /** Whether the application may know where the device is. It never asks for it. */
  isGranted(): Promise<boolean>;
  /** Shows the system's question, if the system still does, and tells the answer. */
  request(): Promise<boolean>;
  /** Changes that are made while the application keeps the focus. */
  changes$: Observable<unknown>;
}
