import isEqual from 'fast-deep-equal';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  Subject,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import {LoadState, UserEventType, UserGender, UserTagType, WaitListTag} from '@/api/enumerations';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {Flux} from '@/core/flux';
import {DeviceSettingsKeys, initialPersistence, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {goToFeed} from '@/navigation/goToFeed';
import {NavigationService, Navigator} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {type Load, untilAnswered} from '@/stores/shared/untilAnswered';
import {MemberTagSwitch} from './MemberTagSwitch';
import {NotificationState} from './notificationState';
import {
  givesWayToFeed,
  heldRoute,
  isBusyInside,
  readHeld,
  statusRoute,
  wasDeclinedWhileAway,
} from './waitingListRoute';

/** A member who stands here is about to be let in or to buy it; nothing opens over it. */
const LEFT_ALONE: string[] = [
  AppRoutes.BuyPremiumWithDiscount,
  AppRoutes.BuyPremium,
  AppRoutes.StartDating,
];

export type AllowedPopups = 'all' | 'allButFullPrice' | 'photoReminder';

const isSwitchedOff = () =>
  initialPersistence.read(
    PersistenceScopes.DeviceSettings,
    DeviceSettingsKeys.WaitingListEnabled,
  ) === false;

const fetchDecision = () => {
  const {selectors, actions} = context.user.tags;
  const load: Load = done =>
    actions.fetchUserWaitListTag(error => {
      done(error);
      // The count tells a second decline from the first.
      if (!error && selectors.waitList === WaitListTag.Declined) {
        untilAnswered(counted => context.waitingList.actions.fetchWaitListDeclinedCount(counted));
      }
    });
  untilAnswered(load, {name: 'waiting-list decision'});
};

/**
 * Decides once the questionnaire is finished whether the member is let in or held by the waiting
 * list, and opens what follows. Links, popups and the feed go by `shouldNotifyUser`.
 */
export class WaitingListHandlerService {
  static readonly shared = singleton(() => new WaitingListHandlerService());

  private readonly state = new BehaviorSubject<NotificationState>(NotificationState.Initial);
  readonly shouldNotifyUser$ = this.state.asObservable();

  /** A new number runs the decision again. */
  private readonly trigger = new BehaviorSubject(1);
  readonly trigger$ = this.trigger.asObservable();

  private readonly allowedPopups = new Subject<AllowedPopups>();
  /** The popups' services go by this handler, so it tells them through `allowPopups`. */
  readonly allowedPopups$ = this.allowedPopups.asObservable();

  private tagSwitch = new MemberTagSwitch();
  /** A man who was busy is still to hear how his review stands. */
  private isNoticeDue = false;

  get shouldNotifyUser() {
    return this.state.value;
  }

  get isLetIn() {
    return this.shouldNotifyUser === NotificationState.NoNeedToNotify;
  }

  setNotificationState(state: NotificationState) {
    this.state.next(state);
  }

  resetState() {
    this.setNotificationState(NotificationState.Initial);
  }

  start(subscription: Subscription) {
    this.tagSwitch = new MemberTagSwitch();
    this.isNoticeDue = false;
    if (isSwitchedOff()) {
      this.setNotificationState(NotificationState.NoNeedToNotify);
      return;
    }
    this.resetState();
    const pending$ = this.finishedQuestionnaires().pipe(
      filter(isSubscriber => this.isDecisionPending(isSubscriber)),
      switchMap(() => this.decisionInputs()),
      filter(() => !this.isLetIn),
    );
    subscription.add(safeSubscribe(pending$, waitListTag => this.decide(waitListTag)));
    this.decideAgainAfterFirstLike(subscription);
    this.decideAgainAfterPremiumScreen(subscription);
    this.decideAgainAfterWork(subscription);
    this.decideAgainAfterInvitation(subscription);
    this.askAgainAfterAbsence(subscription);
  }

  applySearchAvailableTagIfNeeded(done?: () => void) {
    this.tagSwitch.applySearchAvailable(done);
  }

  applyOrDeleteNoDiscountTagIfNeeded(done?: () => void) {
    return this.tagSwitch.switchNoDiscount(done);
  }

  /** For a member who asks for the feed. */
  goToFeedWithSearchTag() {
    this.enterFeed(() => true);
  }

  /** Shows the member how far the review has come. */
  handleWaitListState() {
    this.open(statusRoute(readHeld()));
  }

  async handleWaitListStateAuto(topRoute?: string) {
    const isSameMember = Flux.shared().followMember();
    const held = readHeld(topRoute);
    if (wasDeclinedWhileAway(held)) {
      context.waitingList.actions.setStep(null);
    }
    const destination = await heldRoute(readHeld(topRoute));
    if (isSameMember() && !this.isLetIn && held.tag === readHeld().tag) {
      this.isNoticeDue =
        typeof destination === 'object' && isBusyInside(NavigationService.getLastRoute());
      if (!this.isNoticeDue) {
        this.open(destination);
      }
      if (typeof destination === 'object' && destination.params.status === WaitListTag.InProgress) {
        this.allowedPopups.next('photoReminder');
      }
    }
  }

  /** Nobody has asked: only the waiting list's own screen gives way, if it is still there then. */
  private letIntoFeed(fromScreen: string) {
    this.enterFeed(
      () => givesWayToFeed(fromScreen) && fromScreen === NavigationService.getLastRoute(),
    );
  }

  private enterFeed(isToOpen: () => boolean) {
    this.applySearchAvailableTagIfNeeded(() => {
      if (isToOpen()) {
        goToFeed();
      }
      this.allowedPopups.next('all');
    });
  }

  private open(destination: Awaited<ReturnType<typeof heldRoute>>) {
    if (destination === 'feed') {
      this.letIntoFeed(NavigationService.getLastRoute());
    } else if (destination) {
      NavigationService.navigate(destination.name, destination.params);
    }
  }

  /** Whether the member is a subscriber, each time that or the questionnaire's end changes. */
  private finishedQuestionnaires() {
    const {profile, tags} = context.user;
    return profile.selectors.gender$.pipe(
      filter(Boolean),
      // The questionnaire's step is cleared only after the server has taken the tag.
      switchMap(() => combineLatest([tags.selectors.tags$, context.quiz.selectors.step$])),
      filter(([list]) => list.length > 0),
      map(([list, step]) => ({
        isComplete: list.includes(UserTagType.OnboardingComplete) && !step,
        isSubscriber: list.includes(UserTagType.Subscription),
      })),
      distinctUntilChanged(isEqual),
      filter(({isComplete}) => isComplete),
      map(({isSubscriber}) => isSubscriber),
    );
  }

  private isDecisionPending(isSubscriber: boolean) {
    if (isSubscriber) {
      this.applySearchAvailableTagIfNeeded();
      this.allowedPopups.next('allButFullPrice');
    }
    const isLetIn = isSubscriber || this.isLetIn;
    this.setNotificationState(
      isLetIn ? NotificationState.NoNeedToNotify : NotificationState.ShouldNotify,
    );
    return !isLetIn;
  }

  /** The waiting-list tag, whenever it or something else that counts has changed and is known. */
  private decisionInputs() {
    const {waitList$, advertisingTag$, experimentTagsLoadState$} = context.user.tags.selectors;
    return combineLatest([
      waitList$,
      context.waitingList.selectors.declinedCount$,
      advertisingTag$,
      experimentTagsLoadState$,
      this.trigger.pipe(distinctUntilChanged()),
    ]).pipe(
      filter(
        ([waitListTag, declinedCount, advertisingTag, experimentTags]) =>
          waitListTag !== undefined &&
          (waitListTag === WaitListTag.Approved || typeof declinedCount === 'number') &&
          advertisingTag !== undefined &&
          experimentTags === LoadState.Fulfilled,
      ),
      map(([waitListTag]) => waitListTag),
    );
  }

  private decide(waitListTag: string | null | undefined) {
    const {tags, profile} = context.user;
    const isInvited = tags.selectors.tags.includes(UserTagType.InviteApplied);
    const isApproved = waitListTag === WaitListTag.Approved;
    const topRoute = isApproved || isInvited ? undefined : NavigationService.currentStack().at(-1);

    if (topRoute && LEFT_ALONE.includes(topRoute)) {
      this.setNotificationState(NotificationState.WaitingListBlocked);
    } else if (profile.selectors.gender !== UserGender.Male) {
      this.applySearchAvailableTagIfNeeded(() => {
        this.applyOrDeleteNoDiscountTagIfNeeded();
        this.setNotificationState(NotificationState.NoNeedToNotify);
        this.allowedPopups.next('all');
      });
    } else if (!isApproved && (waitListTag || !isInvited)) {
      this.handleWaitListStateAuto(topRoute);
      this.setNotificationState(NotificationState.WaitingListBlocked);
    } else {
      const place = NavigationService.getLastRoute();
      this.applyOrDeleteNoDiscountTagIfNeeded(() => this.letIntoFeed(place));
      this.setNotificationState(NotificationState.NoNeedToNotify);
      context.waitingList.actions.setStep(null);
    }
  }

  /** Only men wait: anybody else was held by nothing but the screen that was on top. */
  private decideAgainAfterPremiumScreen(subscription: Subscription) {
    const left$ = Navigator.shared().currentScreen.pipe(
      filter(
        route =>
          !LEFT_ALONE.includes(route) &&
          this.shouldNotifyUser === NotificationState.WaitingListBlocked &&
          context.user.profile.selectors.gender !== UserGender.Male,
      ),
    );
    subscription.add(safeSubscribe(left$, () => this.decideAgain()));
  }

  private decideAgainAfterWork(subscription: Subscription) {
    const done$ = Navigator.shared().currentScreen.pipe(
      filter(route => this.isNoticeDue && !isBusyInside(route)),
    );
    subscription.add(
      safeSubscribe(done$, () => {
        this.isNoticeDue = false;
        this.decideAgain();
      }),
    );
  }

  /** A student's code is applied after the questionnaire; from then on no review would begin for him. */
  private decideAgainAfterInvitation(subscription: Subscription) {
    const {selectors} = context.user.tags;
    const invited$ = selectors.tags$.pipe(
      map(tags => tags.includes(UserTagType.InviteApplied)),
      distinctUntilChanged(),
      filter(isInvited => isInvited && selectors.waitList === null),
    );
    subscription.add(safeSubscribe(invited$, () => this.decideAgain()));
  }

  /** A review may take longer than the server keeps its events for a phone in a pocket. */
  private askAgainAfterAbsence(subscription: Subscription) {
    const returned$ = EventsInbox.shared().realtimeDataShouldBeInvalidated.pipe(
      filter(() => this.shouldNotifyUser === NotificationState.WaitingListBlocked),
    );
    subscription.add(safeSubscribe(returned$, fetchDecision));
  }

  private decideAgain() {
    this.trigger.next(this.trigger.value + 1);
  }

  private decideAgainAfterFirstLike(subscription: Subscription) {
    const listener = realtimeEvents.addListener(WsEventType.UserEventsAdded, ({type}) => {
      if (type !== UserEventType.Like) {
        return;
      }
      listener.remove();
      const blocked$ = this.state.pipe(
        filter(state => state === NotificationState.WaitingListBlocked),
        take(1),
      );
      subscription.add(safeSubscribe(blocked$, () => this.decideAgain()));
    });
    subscription.add(() => listener.remove());
  }
}
