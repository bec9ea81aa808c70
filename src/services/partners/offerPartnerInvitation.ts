import {
  combineLatest,
  delay,
  distinctUntilChanged,
  EMPTY,
  filter,
  type Subscription,
  switchMap,
} from 'rxjs';
import {AppState, appState} from '@/core/state';
import {safeSubscribe, unwrap} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {isLetIn$} from '../verification/letIn';
import {PartnerInviteLinkChecker} from './PartnerInviteLinkChecker';

const OPEN_DELAY = 150;

/** Opens an unanswered invitation once it is known to stand and the member may answer it. */
export const offerPartnerInvitation = (subscription: Subscription) => {
  const checker = PartnerInviteLinkChecker.shared();
  const mayOffer$ = combineLatest(
    [appState.state$, isLetIn$, checker.linkAvailable$],
    (state, isLetIn, isAvailable) =>
      state === AppState.Authorized && isLetIn && isAvailable === true,
  );
  const offered$ = mayOffer$.pipe(
    // The state repeats itself; a screen that was left without an answer is not to come back for that.
    distinctUntilChanged(),
    switchMap(mayOffer => (mayOffer ? checker.read().pipe(delay(OPEN_DELAY)) : EMPTY)),
    unwrap(),
    filter(({accepted, declined}) => !accepted && !declined),
  );
  subscription.add(
    safeSubscribe(offered$, () => NavigationService.navigate(AppRoutes.InvitedToBePartner)),
  );
};
