import type {Observable} from 'rxjs';

/** Whether the member uses the application, something covers it, or it is in the background. */
export type ActivityState = 'active' | 'inactive' | 'background';

/** The current state at once, then every change. */
export type ActivityStates = Observable<ActivityState>;
