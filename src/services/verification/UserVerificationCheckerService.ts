import {BehaviorSubject, concatMap, filter, map, type Subscription, switchMap} from 'rxjs';
import {VerificationTag} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {within} from '@/core/within';
import {context} from '@/stores/context';
import {PopupProvider} from '../popups/PopupProvider';
import {showVerifyPhoto, showVerifyPhotoWithLikes} from '../popups/verifyPhotoPopups';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';

const DECIDED: string[] = [NotificationState.NoNeedToNotify, NotificationState.WaitingListBlocked];

const LONGEST_WAIT = 3000;

/** How many likes wait for the selfie; none when they cannot be fetched. */
const countDelayedLikes = async () => {
  const {actions, selectors} = context.myLikes;
  await within(
    LONGEST_WAIT,
    finished(done => actions.fetchDelayedLikes(done)),
  ).catch(ignoreFailure);
  return selectors.delayedLikes?.length ?? 0;
};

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

  /** Asked at a popup's turn: one that waited behind the first must not ask for a second selfie. */
  private readonly isSelfieDue = () =>
    this.verificationBlocked &&
    context.user.tags.selectors.verification === VerificationTag.Required;

  /** A member who is let in is asked for a selfie at once; one on the waiting list is not. */
  start(subscription: Subscription) {
    // The next member's links must not pass on this one's answer.
    subscription.add(() => this.setVerificationBlocked(true));

    const checks$ = WaitingListHandlerService.shared().shouldNotifyUser$.pipe(
      filter(state => DECIDED.includes(state)),
      switchMap(state =>
        context.user.tags.selectors.verification$.pipe(
          unwrap(),
          map(tag => ({
            isRequired: tag === VerificationTag.Required,
            isLetIn: state === NotificationState.NoNeedToNotify,
          })),
        ),
      ),
      concatMap(async ({isRequired, isLetIn}) => {
        const isAsked = isRequired && isLetIn;
        const wasBlocked = this.verificationBlocked;
        const delayedLikes = isAsked ? await countDelayedLikes() : 0;
        // A selfie that was sent meanwhile has answered this check.
        return wasBlocked && !this.verificationBlocked ? null : {isRequired, isAsked, delayedLikes};
      }),
      unwrap(),
    );
    subscription.add(
      safeSubscribe(checks$, ({isRequired, isAsked, delayedLikes}) => {
        if (isAsked) {
          const show = delayedLikes > 0 ? showVerifyPhotoWithLikes : showVerifyPhoto;
          PopupProvider.showPopup(show, this.isSelfieDue);
        }
        this.setVerificationBlocked(isRequired);
      }),
    );
  }
}
