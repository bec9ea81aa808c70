import {
  BehaviorSubject,
  combineLatest,
  filter,
  firstValueFrom,
  type Observable,
  pairwise,
  type Subscription,
  timeout,
} from 'rxjs';
import {applicationState$} from '@/core/applicationState';
import {makeTurns} from '@/core/inTurn';
import {safeSubscribe} from '@/core/streams';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';
import {NavigationService, Navigator} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {SessionService} from '../session/SessionService';

/** Opens a popup when it is subscribed, and ends when the popup reports that it is done. */
type Show = (() => Observable<unknown>) | Observable<unknown>;

type Request = {show: Show; isWanted: () => boolean};

/** A popup whose route has not come by then does not come any more. */
const LONGEST_OPENING = 2000;
const PAUSE = 300;

/** A popup that hands over to another screen, at once or within the pause, lasts as long as that. */
const SEQUELS: Record<string, string> = {
  [AppRoutes.WelcomeBonusModal]: AppRoutes.DailyDropConfirmEmail,
  [AppRoutes.BuyPremium]: AppRoutes.BoostProfileAfterPremiumModal,
};

const inTurn = makeTurns();

/** The popup that shows and those that wait for it; another list after each sign-out. */
let requests = new Set<Request>();

const pause = () => new Promise(resolve => setTimeout(resolve, PAUSE));

const untilShowable = () =>
  firstValueFrom(
    combineLatest([LayoutReadyState.shared().navigationReady, applicationState$]).pipe(
      filter(([isReady, state]) => isReady && state === 'active'),
    ),
  );

/**
 * Ends once the popup is out of the way. Its report alone does not say so: some popups report while
 * they open, and some are closed without a word. `onGone` comes before the pause that follows it.
 */
const present = async (show: Show, onGone: () => void) => {
  const {stack, currentScreen} = Navigator.shared();
  const below = await firstValueFrom(currentScreen);
  const opened = firstValueFrom(
    currentScreen.pipe(
      filter(name => name !== below),
      timeout(LONGEST_OPENING),
    ),
  );
  const hasReported = new BehaviorSubject(false);
  const report = () => hasReported.next(true);
  (typeof show === 'function' ? show() : show).subscribe({complete: report, error: report});

  const popup = await opened;
  await firstValueFrom(
    combineLatest([stack, hasReported]).pipe(
      filter(([names, isReported]) =>
        isReported ? names.at(-1) !== popup : !names.includes(popup),
      ),
    ),
  );
  if (!SEQUELS[popup]) {
    onGone();
  }
  await pause();

  const isSequelOpen = () => NavigationService.currentStack().some(name => name === SEQUELS[popup]);
  if (isSequelOpen()) {
    await firstValueFrom(stack.pipe(filter(() => !isSequelOpen())));
    await pause();
  }
};

/** Shows one popup at a time, in the order in which they were asked for. */
export const PopupProvider = {
  /** What one member was to see is not shown to the next. */
  start(subscription: Subscription) {
    const signOuts$ = SessionService.shared().userId.pipe(
      pairwise(),
      filter(([previous]) => Boolean(previous)),
    );
    subscription.add(
      safeSubscribe(signOuts$, () => {
        requests = new Set();
      }),
    );
  },

  /** `isWanted` is asked when the popup's turn has come. */
  showPopup(show: Show, isWanted = () => true) {
    const mine = requests;
    if ([...mine].some(request => request.show === show)) {
      return;
    }
    const request = {show, isWanted};
    const forget = () => mine.delete(request);
    mine.add(request);
    inTurn(async () => {
      await untilShowable();
      try {
        if (mine === requests && isWanted()) {
          // Who repeats at once what it explains is told again.
          await present(show, forget);
        }
      } finally {
        forget();
      }
    });
  },
};
