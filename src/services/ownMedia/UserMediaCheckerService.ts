import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  type Subscription,
  switchMap,
} from 'rxjs';
import {UserTagType, WaitListTag} from '@/api/enumerations';
import {Logger} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {PopupProvider} from '../popups/PopupProvider';
import {showAddPublicPhotos} from '../popups/showAddPublicPhotos';
import {UserVerificationCheckerService} from '../verification/UserVerificationCheckerService';

/** Here the member is paying, or adding a photo already. */
const LEFT_ALONE: string[] = [
  AppRoutes.BuyPremium,
  AppRoutes.BuyPremiumWithDiscount,
  AppRoutes.AddPublicPhotos,
  AppRoutes.AddPublicPhotosAfterWL,
  AppRoutes.AddPhotoFromCamera,
];

const needsReminder = () => {
  const {profile, tags} = context.user;
  const {thumbnail} = profile.selectors;
  return (
    thumbnail !== undefined &&
    !thumbnail &&
    tags.selectors.waitList !== WaitListTag.Declined &&
    !LEFT_ALONE.includes(NavigationService.getLastRoute())
  );
};

const remind = () => {
  if (needsReminder()) {
    Logger.shared().log({
      service: 'moderation update',
      message: 'UserMediaCheckerService should navigate to AddPublicPhotos',
      payload: {},
    });
    // Asked again at its turn: only a new photo closes that screen.
    PopupProvider.showPopup(showAddPublicPhotos, needsReminder);
  }
};

/** Asks a member without a profile photo for one, again whenever their standing changes. */
export class UserMediaCheckerService {
  static readonly shared = singleton(() => new UserMediaCheckerService());

  /** Unlike that of the other popups, this permission outlives the member. */
  private readonly gate = new BehaviorSubject(false);
  readonly canDisplay$ = this.gate.pipe(distinctUntilChanged());

  setCanDisplay(canDisplay: boolean) {
    this.gate.next(canDisplay);
  }

  start(subscription: Subscription) {
    const {profile, tags} = context.user;
    const changes$ = combineLatest([
      tags.selectors.tags$,
      context.quiz.selectors.step$,
      UserVerificationCheckerService.shared().verificationBlocked$,
      this.canDisplay$,
    ]).pipe(
      switchMap(([list, step, isBlocked, canDisplay]) =>
        list.includes(UserTagType.OnboardingComplete) && !step && !isBlocked && canDisplay
          ? combineLatest([profile.selectors.thumbnail$, tags.selectors.waitList$])
          : EMPTY,
      ),
    );
    subscription.add(safeSubscribe(changes$, remind));
  }
}
