import {BehaviorSubject} from 'rxjs';

const shouldScrollToTop = new BehaviorSubject(false);

/** A press on the tab that is already shown brings its list back to the top. */
export const tabBarTabPressHandler = {
  get shouldScrollToTop() {
    return shouldScrollToTop.value;
  },
  shouldScrollToTop$: shouldScrollToTop.asObservable(),
  setShouldScrollToTop: (value: boolean) => shouldScrollToTop.next(value),
};
