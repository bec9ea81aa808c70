import {combineLatest, delay, filter, switchMap} from 'rxjs';
import {logFailure} from '@/core/guard';
import {AppState, appState} from '@/core/state';
import {safeSubscribe, unwrap} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {isLetIn$} from '../verification/letIn';
import {PartnerInviteLinkChecker} from './PartnerInviteLinkChecker';

const OPEN_DELAY = 150;

/** Keeps an invitation to be somebody's partner, and offers it as soon as the member may answer. */
export const handleInvitePartnerDeepLink = (code?: string, userId?: string) => {
  const checker = PartnerInviteLinkChecker.shared();
  checker
    .write({code, userId, declined: false})
    .then(() => checker.triggerCheck(), logFailure('Storing an invitation'));
  if (!code || !userId) {
    return;
  }
  // A sign-in as somebody else asks anew, so it goes on for as long as the application runs.
  const offered$ = combineLatest([appState.state$, isLetIn$, checker.linkAvailable$]).pipe(
    filter(
      ([state, isLetIn, isAvailable]) =>
        state === AppState.Authorized && isLetIn && isAvailable === true,
    ),
    switchMap(checker.read),
    unwrap(),
    filter(({accepted, declined}) => !accepted && !declined),
    delay(OPEN_DELAY),
  );
  safeSubscribe(offered$, () => NavigationService.navigate(AppRoutes.InvitedToBePartner));
};
