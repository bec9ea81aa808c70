import {type RefObject, useEffect, useRef} from 'react';
import {filter, map, type Subscription, startWith, switchMap, tap, timer} from 'rxjs';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {safeSubscribe} from '@/core/streams';
import {scaleSize} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import type {FeedListHandle} from '../list/feedRows';

/** Far enough for the next card to show above the tab bar. */
const LIST_DEMO_OFFSET = tabBarHeightWithOffset + scaleSize(20);
const UNTIL_RISE = 1000;
const UNTIL_RETURN = 500;

const SHOWN = PersistenceKeys.FeedAnimationDisplayed;

type Options = {couldStartAnimation: boolean; listRef: RefObject<FeedListHandle | null>};

/** Once on each device the list rises a little and returns, to show which way it scrolls. */
export const useDemoAnimation = ({couldStartAnimation, listRef}: Options) => {
  const hint = useRef<Subscription>(undefined);

  useEffect(() => {
    if (!couldStartAnimation || hint.current) {
      return;
    }
    const stored = Persistence.shared(PersistenceScopes.Feed);
    const offsets$ = stored.load(SHOWN).pipe(
      filter(wasShown => !wasShown),
      tap(() =>
        stored.storeAsync(SHOWN, true).catch(logFailure('Storing that the hint was shown')),
      ),
      switchMap(() => timer(UNTIL_RISE)),
      switchMap(() =>
        timer(UNTIL_RETURN).pipe(
          map(() => 0),
          startWith(LIST_DEMO_OFFSET),
        ),
      ),
    );
    hint.current = safeSubscribe(offsets$, offset =>
      listRef.current?.scrollToOffset({offset, animated: true}),
    );
  }, [couldStartAnimation, listRef]);

  const cancelDemoAnimation = () => hint.current?.unsubscribe();
  useEffect(() => () => hint.current?.unsubscribe(), []);

  return {cancelDemoAnimation};
};
