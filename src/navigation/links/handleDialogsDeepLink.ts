import {combineLatest, delay, first} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {AppState, appState} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {UserVerificationCheckerService} from '@/services/verification/UserVerificationCheckerService';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {memberIdFrom} from './address';
import {openDialogs} from './openWhenDecided';

const OPEN_DELAY = 150;

/** Opens the chats, and one of them if it is named, once the member may write to AI companions. */
export const handleDialogsDeepLink = (id?: string) => {
  const allowed$ = combineLatest([
    appState.state$,
    UserVerificationCheckerService.shared().verificationBlocked$,
    WaitingListHandlerService.shared().shouldNotifyUser$,
    context.user.tags.selectors.tags$,
  ]).pipe(
    first(
      ([state, isVerificationBlocked, notificationState, tags]) =>
        state === AppState.Authorized &&
        !isVerificationBlocked &&
        notificationState === NotificationState.NoNeedToNotify &&
        tags.includes(UserTagType.AIAvailable),
    ),
    delay(OPEN_DELAY),
  );
  safeSubscribe(allowed$, () => openDialogs(memberIdFrom(id)));
};
