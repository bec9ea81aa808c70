import {
  combineLatest,
  concat,
  concatMap,
  defer,
  EMPTY,
  finalize,
  first,
  ignoreElements,
  Subject,
  type Subscription,
  switchMap,
  timer,
} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';
import {context} from '@/stores/context';
import {popupTurn, type ShowPopup} from './popupTurn';

type Request = {show: ShowPopup; isWanted?: () => boolean};

/** Between two popups the member sees the application. */
const PAUSE = 300;

const requests = new Subject<Request>();
/** What waits or shows now. */
const pending = new Set<ShowPopup>();

/** The signed-in application is there, and the member looks at it. */
const placeIsFree = () =>
  combineLatest([
    LayoutReadyState.shared().navigationReady,
    ApplicationFocus.shared().focusState,
  ]).pipe(first(([isMounted, focus]) => isMounted && focus === 'focused'));

const inTurn = ({show, isWanted}: Request) =>
  placeIsFree().pipe(
    switchMap(() =>
      !isWanted || isWanted()
        ? concat(popupTurn(show), timer(PAUSE).pipe(ignoreElements()))
        : EMPTY,
    ),
    finalize(() => pending.delete(show)),
  );

/** Shows offers, questions and news one after the other, each in its turn. */
export const PopupProvider = {
  /** A new member begins with an empty queue. */
  start(subscription: Subscription) {
    const turns$ = context.identity.selectors.userId$.pipe(
      switchMap(memberId =>
        defer(() => {
          pending.clear();
          return memberId ? requests.pipe(concatMap(inTurn)) : EMPTY;
        }),
      ),
    );
    subscription.add(safeSubscribe(turns$));
  },

  /**
   * Shows the popup when those before it are over. One that waits or shows already is not taken
   * again. `isWanted` is asked when the turn comes: a popup about a chat must not open in another.
   */
  showPopup(show: ShowPopup, isWanted?: () => boolean) {
    if (!pending.has(show)) {
      pending.add(show);
      requests.next({show, isWanted});
    }
  },
};
