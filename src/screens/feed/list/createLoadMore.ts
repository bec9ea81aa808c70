import {
  BehaviorSubject,
  EMPTY,
  map,
  type Observable,
  pairwise,
  type Subscription,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {safeSubscribe} from '@/core/streams';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {context} from '@/stores/context';
import {FeedError, type FeedState} from '@/stores/feed/feedState';
import {seeksOnlyNonBinary} from '@/stores/feed/lookingFor';
import {getSearchRealm} from '@/stores/feed/realms';
import {searchUntilAnswered} from '@/stores/feed/searchUntilAnswered';
import {FEW} from '@/stores/feed/searchUsers';

/** The loading footer stands this long before the request, and after its answer. */
const BEFORE_REQUEST = 750;
const AFTER_ANSWER = 300;

/** The list reports its end while fewer members follow. */
const NEAR_END = 2;

const feed = () => context.feed.store.getState();
const following = ({usersIds, currIndex}: FeedState) => usersIds.length - 1 - currIndex;

type Pager = {
  scrollToMember: (index: number) => void;
  /** The member has scrolled beyond the last card. */
  showsFooter: () => boolean;
};

/** Brings further members to the feed, one load at a time. */
export const createLoadMore = (pager: Pager) => {
  const isLoadingMore$ = new BehaviorSubject(false);
  let running: Subscription | undefined;
  let isNonBinaryWithBinary = false;
  /** Nobody more was found. The server is asked again when the member comes to the end anew. */
  let isExhausted = false;
  /** A card has left since the last request, and another has taken its place unasked. */
  let hasCardLeft = false;
  /** Whether enough members follow is still to be looked at. */
  let mayBeShort = false;

  /** Who has waited at the end is taken to the first new card, or back to the last. */
  const moveOn = (lastId: string | undefined) => {
    const {usersIds, currIndex} = feed();
    const isOnLast = lastId !== undefined && usersIds[currIndex] === lastId;
    const next = Math.min(currIndex + 1, usersIds.length - 1);
    if (isOnLast && ((next > currIndex && !hasCardLeft) || pager.showsFooter())) {
      pager.scrollToMember(next);
    }
  };

  /** Emits the member whom the search continued, when all its requests have ended. */
  const search = (): Observable<string | undefined> =>
    timer(BEFORE_REQUEST).pipe(
      switchMap(() => {
        const before = feed();
        if (before.isLoading || following(before) >= FEW) {
          return EMPTY;
        }
        return searchUntilAnswered({reload: false, isDemo: false, isNonBinaryWithBinary}).pipe(
          switchMap(() => {
            if (feed().reloadCount !== before.reloadCount || feed().isLoading) {
              return EMPTY;
            }
            if (feed().error === FeedError.NoUsers) {
              if (!isNonBinaryWithBinary && seeksOnlyNonBinary(context.filters.selectors.filters)) {
                isNonBinaryWithBinary = true;
                return search();
              }
              isExhausted = true;
              triggerHapticFeedback();
              Redevu.trackEvent(RedevuEvents.SerpEmptyOutputShowpage, {realm: getSearchRealm()});
            }
            return timer(AFTER_ANSWER).pipe(map(() => before.usersIds.at(-1)));
          }),
        );
      }),
    );

  const load = () => {
    if (isLoadingMore$.value || feed().isLoading || isExhausted) {
      return;
    }
    mayBeShort = false;
    isLoadingMore$.next(true);
    const ended = () => {
      isLoadingMore$.next(false);
      hasCardLeft = false;
      refill();
    };
    running = safeSubscribe(search().pipe(tap({next: moveOn, complete: ended})));
  };

  /** Cards that are hidden one after the other shorten the list without any scroll. */
  const refill = () => {
    if (mayBeShort && feed().error !== FeedError.NoUsers && following(feed()) < FEW) {
      hasCardLeft = true;
      load();
    }
  };

  const cancel = () => {
    running?.unsubscribe();
    isLoadingMore$.next(false);
  };

  const onChange = ([before, now]: [FeedState, FeedState]) => {
    if (now.reloadCount !== before.reloadCount) {
      cancel();
      isExhausted = hasCardLeft = mayBeShort = false;
    } else if (now.usersIds.length < before.usersIds.length) {
      hasCardLeft = mayBeShort = true;
      refill();
    } else if (now.currIndex !== before.currIndex) {
      mayBeShort &&= following(now) < FEW;
      isExhausted &&= following(now) < NEAR_END;
    }
  };

  return {
    isLoadingMore$,
    load,
    /** After a refresh a member who seeks only non-binary people gets the others at once. */
    onRefresh: () => {
      cancel();
      isNonBinaryWithBinary = true;
    },
    /** Watches the feed, until the result is called. */
    start: () => {
      const watching = safeSubscribe(context.feed.store.rxState().pipe(pairwise()), onChange);
      // The last card may have left before the screen was there.
      mayBeShort = feed().usersIds.length === 0 && !feed().error;
      refill();
      return () => {
        watching.unsubscribe();
        cancel();
      };
    },
  };
};
