/*
 * Watches the member's profile, tags and waiting-list progress and acts on the need that
 * `reviewNeed` derives from them. Any change runs `check`, which either opens the selfie screen
 * once interactions are over or plans the in-progress tag after a pause. Both actions work out the
 * need again when their moment comes, since it may have changed meanwhile. `sending` holds the one
 * planned or running request, so repeated changes do not start a second.
 */
import {combineLatest, defer, of, retry, type Subscription, switchMap, timer} from 'rxjs';
import {VerificationTag, WaitListTag} from '@/api/enumerations';
import {afterInteractions} from '@/core/afterInteractions';
import {finished} from '@/core/flux';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {nextChance, untilAnswered} from '@/stores/shared/untilAnswered';
import {closeSelfieScreens} from './closeSelfieScreens';
import {reviewNeed} from './reviewNeed';
import {WaitingListHandlerService} from './WaitingListHandlerService';

/** A selfie that is still being checked gets so long to be refused. */
const SELFIE_CHECK_TIME = 6000;

const currentNeed = () => {
  const {tags, verification, waitList} = context.user.tags.selectors;
  const {step, newInfoUploaded} = context.waitingList.selectors;
  const {gender} = context.user.profile.selectors;
  const {isLetIn} = WaitingListHandlerService.shared();
  return reviewNeed({gender, isLetIn, tags, verification, waitList, step, newInfoUploaded});
};

const askForSelfie = () => {
  // The call comes late, after interactions, so the need may be gone or the member may already be
  // uploading a photo.
  if (currentNeed() !== 'selfie' || NavigationService.getLastRoute() === 'VerifyPhotoUpload') {
    return;
  }
  const status =
    context.user.tags.selectors.waitList === WaitListTag.Declined
      ? AppRoutes.WaitingListRepeatStatus
      : AppRoutes.WaitingListStatus;
  NavigationService.navigate(AppRoutes.VerifyPhoto, {
    onSuccess: () => {
      closeSelfieScreens();
      // The decision may have fallen while the selfie screens were open; a member who is let in
      // must not land on a waiting-list screen.
      if (!WaitingListHandlerService.shared().isLetIn) {
        NavigationService.navigate(status, {status: WaitListTag.InProgress});
      }
    },
  });
};

const sendTag = async () => {
  // The tag would undo a decision that has come during a pause.
  if (currentNeed() !== 'tag') {
    return;
  }
  const {actions} = context.waitingList;
  await finished(done =>
    context.user.tags.actions.applyUserWaitListTag(WaitListTag.InProgress, done),
  );
  // Null marks the old count as unknown. The waiting-list handler decides on a tag other than
  // approved only with a numeric count, so it waits for the fetch below.
  actions.setWaitListDeclinedCount(null);
  untilAnswered(done => actions.fetchWaitListDeclinedCount(done));
};

/** Puts a man before the moderators once he has sent a selfie, and again after a decline. */
export class UserVerificationCheckerOnboardingService {
  static readonly shared = singleton(() => new UserVerificationCheckerOnboardingService());

  /** The pause before the tag is sent, its request and the repeats. */
  private sending?: Subscription;

  /**
   * False both before anything was planned, when `sending` is undefined, and after the request has
   * ended or been cancelled.
   */
  private get sendToWLPlanned() {
    return this.sending?.closed === false;
  }

  start(subscription: Subscription) {
    this.cancelSending();
    const {tags$, verification$, waitList$} = context.user.tags.selectors;
    const {step$, newInfoUploaded$} = context.waitingList.selectors;
    const changes$ = combineLatest([
      context.user.profile.selectors.gender$,
      WaitingListHandlerService.shared().shouldNotifyUser$,
      tags$,
      verification$,
      waitList$,
      step$,
      newInfoUploaded$,
    ]);
    subscription.add(safeSubscribe(changes$, () => this.check()));
    subscription.add(() => this.cancelSending());
  }

  private check() {
    const {waitList, verification} = context.user.tags.selectors;
    const {selectors, actions} = context.waitingList;
    // By the tag and not by the request's answer, which may be lost although the review has begun.
    if (waitList === WaitListTag.InProgress && selectors.newInfoUploaded) {
      actions.setNewInfoUploaded(false);
    }
    const need = currentNeed();
    if (need === 'selfie') {
      this.cancelSending();
      afterInteractions(askForSelfie);
    } else if (need === 'tag' && !this.sendToWLPlanned) {
      // A verified member's tag goes out without a pause; otherwise a selfie has 6000 ms in which
      // a refusal can still turn the need away from "tag".
      const pause$ = verification === VerificationTag.Verified ? of(0) : timer(SELFIE_CHECK_TIME);
      // Each repeat runs `sendTag` from its beginning, so the need is examined before every
      // attempt.
      const request$ = defer(sendTag).pipe(retry({delay: (_error, count) => nextChance(count)}));
      this.sending = safeSubscribe(pause$.pipe(switchMap(() => request$)));
    }
  }

  /**
   * Stops the pause and further repeats; a `sendTag` that is already running goes on to its end.
   */
  private cancelSending() {
    this.sending?.unsubscribe();
  }
}
