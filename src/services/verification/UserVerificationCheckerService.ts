import {BehaviorSubject, filter, map, type Subscription, switchMap} from 'rxjs';
import {VerificationTag} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {context} from '@/stores/context';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';

const DECIDED: string[] = [NotificationState.NoNeedToNotify, NotificationState.WaitingListBlocked];

/** Whether the member still has to send a selfie before links, the feed and popups open. */
export class UserVerificationCheckerService {
  static readonly shared = singleton(() => new UserVerificationCheckerService());

  /** Blocked until the member's tag is known. */
  private readonly blocked = new BehaviorSubject(true);
  readonly verificationBlocked$ = this.blocked.asObservable();

  get verificationBlocked() {
    return this.blocked.value;
  }

  setVerificationBlocked(isBlocked: boolean) {
    this.blocked.next(isBlocked);
  }

  start(subscription: Subscription) {
    // The next member's links must not pass on this one's answer.
    subscription.add(() => this.setVerificationBlocked(true));

    const required$ = WaitingListHandlerService.shared().shouldNotifyUser$.pipe(
      filter(state => DECIDED.includes(state)),
      switchMap(() => context.user.tags.selectors.verification$.pipe(unwrap())),
      map(tag => tag === VerificationTag.Required),
    );
    // A member who is let in is asked for the selfie here, before the gate closes.
    subscription.add(safeSubscribe(required$, required => this.setVerificationBlocked(required)));
  }
}
