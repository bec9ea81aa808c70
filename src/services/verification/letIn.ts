import {combineLatest, defer, map, type Observable} from 'rxjs';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';
import {UserVerificationCheckerService} from './UserVerificationCheckerService';

/** Neither the waiting list nor a selfie that is still due keeps the member out. */
export const isLetIn$: Observable<boolean> = defer(() =>
  combineLatest([
    WaitingListHandlerService.shared().shouldNotifyUser$,
    UserVerificationCheckerService.shared().verificationBlocked$,
  ]),
).pipe(
  map(
    ([notificationState, isVerificationBlocked]) =>
      notificationState === NotificationState.NoNeedToNotify && !isVerificationBlocked,
  ),
);
