import {BehaviorSubject} from 'rxjs';

const createScrollRequest = () => {
  const shouldScrollToTop = new BehaviorSubject(false);
  return {
    get shouldScrollToTop() {
      return shouldScrollToTop.value;
    },
    shouldScrollToTop$: shouldScrollToTop.asObservable(),
    setShouldScrollToTop: (value: boolean) => shouldScrollToTop.next(value),
  };
};

export type ScrollRequest = ReturnType<typeof createScrollRequest>;

/** A press on the tab that is already shown brings its list back to the top. */
export const tabBarTabPressHandler = createScrollRequest();

/** For the feed alone: a search may end, or a suggestion come, while another list is being read. */
export const feedTopRequest = createScrollRequest();
