import {distinctUntilChanged, map, ReplaySubject, share} from 'rxjs';
import {singleton} from '@/core/singleton';
import {type ActivityState, activityStates} from '@/platform/activityState';

/** "unfocused": still seen, behind something of the system's; "gone": in the background. */
export type FocusState = 'focused' | 'unfocused' | 'gone';

const FOCUS: Record<ActivityState, FocusState> = {
  active: 'focused',
  inactive: 'unfocused',
  background: 'gone',
};

/** Whether the member has the application before them. */
export class ApplicationFocusImplementation {
  static readonly shared = singleton(() => new ApplicationFocusImplementation());

  /** The current state at once, then changes. One listener serves everybody, for good. */
  readonly focusState = activityStates.pipe(
    map(state => FOCUS[state]),
    distinctUntilChanged(),
    share({connector: () => new ReplaySubject(1), resetOnRefCountZero: false}),
  );
}

export const ApplicationFocus = ApplicationFocusImplementation;
