/*
 * Holds, in six maps of named functions, the work that ApplicationBootstrap runs for the
 * application and for the signed-in member. The first steps run at once; the application's fetches
 * and services follow when the host is known, and after them each change of member leads to the
 * resets, fetches and services it calls for. Nobody waits for the answers to the fetches, while
 * services get a subscription whose end stops them. Stores and shared instances outlive a member,
 * so parting from one takes both the end of that subscription and the resets.
 */
import type {Subscription} from 'rxjs';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {ConsentManager} from '@/analytics/consent/ConsentManager';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {usersRequestedCache} from '@/hooks/useUser';
import {AppsFlyerDeepLinkHandler} from '@/navigation/links/AppsFlyerDeepLinkHandler';
import {EmailVerificationDeepLinkHandler} from '@/navigation/links/EmailVerificationDeepLinkHandler';
import {ResetPasswordDeepLinkHandler} from '@/navigation/links/ResetPasswordDeepLinkHandler';
import {RetentionDeepLinkTracker} from '@/navigation/links/RetentionDeepLinkTracker';
import {UrlWatcher} from '@/navigation/links/UrlWatcher';
import {WebDeepLinkHandler} from '@/navigation/links/WebDeepLinkHandler';
import {NavigationAvailability} from '@/navigation/NavigationAvailability';
import {NavigationService} from '@/navigation/NavigationService';
import {crashReports} from '@/platform/crashReports';
import {isAndroid} from '@/platform/device';
import {fetchQuizQuestions} from '@/screens/questionnaire/flow/questions';
import {endFinishedQuiz, keepQuizForOwner} from '@/screens/questionnaire/flow/temporaryData';
import {AIUserAvailabilityService} from '@/services/aiUser/AIUserAvailabilityService';
import {AIUserPreferencesUpdaterService} from '@/services/aiUser/AIUserPreferencesUpdaterService';
import {AiBotFlowNavigatorService} from '@/services/aiUser/AiBotFlowNavigatorService';
import {ApplicationSession} from '@/services/applicationSession/ApplicationSession';
import {AppUpdating} from '@/services/appUpdating/AppUpdating';
import {CardGameStateChangeListener} from '@/services/cardGame/CardGameStateChangeListener';
import {ChatDeletionListenerService} from '@/services/chatDeletion/ChatDeletionListenerService';
import {ConfigSharingInitializer} from '@/services/configSharing/ConfigSharingInitializer';
import {CredentialsSaver} from '@/services/credentials/CredentialsSaver';
import {DemoUserController} from '@/services/demoUser/DemoUserController';
import {FeedFiltersListenerService} from '@/services/feedFilters/FeedFiltersListenerService';
import {FingerprintSender} from '@/services/fingerprint/FingerprintSender';
import {NavigationStateBasedNotificationsDismisser} from '@/services/inAppNotifications/NavigationStateBasedNotificationsDismisser';
import {RefusedLikeService} from '@/services/likes/RefusedLikeService';
import {LocationPermissionsService} from '@/services/locationPermissions/LocationPermissionsService';
import {LocationProviderService} from '@/services/locationProvider/LocationProviderService';
import {LocationRealmSwitcherService} from '@/services/locationRealm/LocationRealmSwitcherService';
import {MessagesReader} from '@/services/messagesReader/MessagesReader';
import {UserModerationCheckerService} from '@/services/moderation/UserModerationCheckerService';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';
import {NonBinaryDisclaimerPopupService} from '@/services/nonBinaryDisclaimer/NonBinaryDisclaimerPopupService';
import {OrvelChatMessagesLoaderService} from '@/services/officialChannel/OrvelChatMessagesLoaderService';
import {UserMediaCheckerService} from '@/services/ownMedia/UserMediaCheckerService';
import {offerPartnerInvitation} from '@/services/partners/offerPartnerInvitation';
import {PartnerInviteCodeListenerService} from '@/services/partners/PartnerInviteCodeListenerService';
import {PartnerInviteLinkChecker} from '@/services/partners/PartnerInviteLinkChecker';
import {allowPopups} from '@/services/popups/allowPopups';
import {PopupProvider} from '@/services/popups/PopupProvider';
import {BuyPremiumWithoutDiscountPopupService} from '@/services/premiumPopups/BuyPremiumWithoutDiscountPopupService';
import {DailyFreeVozizPopupService} from '@/services/premiumPopups/DailyFreeVozizPopupService';
import {FreePremiumAfterRegPopupService} from '@/services/premiumPopups/FreePremiumAfterRegPopupService';
import {FreeVozizPremiumPopupService} from '@/services/premiumPopups/FreeVozizPremiumPopupService';
import {NoSubDiscountTagListenerService} from '@/services/purchases/NoSubDiscountTagListenerService';
import {PurchasesAutoRestoring} from '@/services/purchases/restoring/PurchasesAutoRestoring';
import {InAppPurchases} from '@/services/purchases/transaction/InAppPurchases';
import {UserPromoCodeApplyerService} from '@/services/purchases/UserPromoCodeApplyerService';
import {PushNotificationsResetBadge} from '@/services/push/badge/PushNotificationsResetBadge';
import {PushNotificationsSetBadge} from '@/services/push/badge/PushNotificationsSetBadge';
import {PushNotificationPermissionsChecker} from '@/services/push/permissions/PushNotificationPermissionsChecker';
import {PushNotificationsPermissionsRequest} from '@/services/push/permissions/PushNotificationsPermissionsRequest';
import {PushNotificationsPermissionsTracker} from '@/services/push/permissions/PushNotificationsPermissionsTracker';
import {
  PushNotificationsOpenedTracker,
  PushNotificationsReceivedTracker,
} from '@/services/push/trackers';
import {LiveActivityNotificationsInitializer} from '@/services/pushTokens/LiveActivityNotificationsInitializer';
import {
  LiveActivityPushNotificationsTokenActualizer,
  UserPushNotificationsTokenActualizer,
} from '@/services/pushTokens/TokenActualizer';
import {RatingAndReviewCollector} from '@/services/rating/RatingAndReviewCollector';
import {RatingCollectorService} from '@/services/rating/RatingCollectorService';
import {EventsInboxConnectionController} from '@/services/realtime/EventsInboxConnectionController';
import {ScreenshotsPreventerService} from '@/services/screenshots/ScreenshotsPreventerService';
import {keepStoredValuesForOwner} from '@/services/session/clearPersistence';
import {StatusBarService} from '@/services/statusBar/StatusBarService';
import {StudentInviteCodeListenerService} from '@/services/students/StudentInviteCodeListenerService';
import {StudentInviteLinkChecker} from '@/services/students/StudentInviteLinkChecker';
import {StudentSignUpPopupService} from '@/services/students/StudentSignUpPopupService';
import {AdTrackingOfferrer} from '@/services/tracking/AdTrackingOfferrer';
import {AdTrackingService} from '@/services/tracking/AdTrackingService';
import {ScreensTrackingService} from '@/services/tracking/ScreensTrackingService';
import {UserAdvertisingUpdaterService} from '@/services/userAdvertising/UserAdvertisingUpdaterService';
import {UserVerificationCheckerService} from '@/services/verification/UserVerificationCheckerService';
import {UserVerificationCheckerOnboardingService} from '@/services/waitingList/UserVerificationCheckerOnboardingService';
import {WaitingListAutoApproveHelper} from '@/services/waitingList/WaitingListAutoApproveHelper';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {type Load, untilAnswered} from '@/stores/shared/untilAnswered';
import {ConfigLoader} from '../config/ConfigLoader';
import {resetMemberValues} from '../state';
import {initializeFilesystem} from './initializeFilesystem';

// Everything here runs in the order in which it stands. A line that fails is logged and stops no
// other.

type Work = Record<string, () => unknown>;
/**
 * The return value is dropped, so a service that has to be stopped must add its teardown to the
 * subscription it gets. One added after the group has ended runs at once, as RxJS does with a
 * closed subscription.
 */
type Starts = Record<string, (subscription: Subscription) => unknown>;
/**
 * These get the id but no subscription, so they have nothing to hang a teardown on. Functions
 * listed by name, such as keepQuizForOwner, are called with the id as their first argument.
 */
type MemberWork = Record<string, (memberId: string) => unknown>;
/**
 * The subscription comes first and the id second, also for functions listed by name, such as
 * allowPopups. Each member gets a new subscription: going from "1" to "2", the one of "1" is
 * closed before anything is done for "2".
 */
type MemberStarts = Record<string, (subscription: Subscription, memberId: string) => unknown>;

/** Asked for until the server answers. Tag lists and dictionaries repeat themselves. */
const repeated = (load: Load) => () => untilAnswered(load);

/** At once, while the configuration is still being loaded. */
export const firstSteps: Starts = {
  // Only registers the handler; the tracker itself is started in applicationServices, so the
  // handler is in place before that. The method is passed without its object and must therefore
  // work when called on its own.
  attributionLinks: () =>
    AppsFlyerTracker.shared().registerListeners(
      AppsFlyerDeepLinkHandler.shared().handleDynamicLink,
    ),
  // The later groups wait until the configuration has a host, so nothing outside this map starts
  // while there is none. The subscription is the one the caller gave to the bootstrap; it ends
  // with the whole run, not with a member.
  ConfigLoader: subscription => ConfigLoader.shared().start(subscription),
  cachedVideos: initializeFilesystem,
  // Does nothing at the start. The rejection comes when the run ends, not when a member signs out,
  // and the instance is asked for only then.
  InAppPurchases: subscription =>
    subscription.add(() => InAppPurchases.shared().rejectTransaction()),
};

/** Once the API host is known, before the services; again after a member, with whom loads end. */
export const applicationFetches: Work = {
  // Called once per run of this map, without untilAnswered. When "2" takes over from "1", the map
  // runs again after memberResets and before memberFetches; when "1" signs in after nobody, it is
  // not repeated.
  fetchCountriesDict: () => context.constants.actions.fetchCountriesDict(),
  fetchInterestsDict: () => context.constants.actions.fetchInterestsDict(),
  fetchDailyDropConfig: repeated(done => context.benefits.actions.fetchDailyDropConfig(done)),
};

/** The same for every member and for nobody. */
export const applicationServices: Starts = {
  // This group lives as long as the bootstrap: a change from member "1" to "2" neither stops nor
  // restarts it. Its services are given no id, so one that depends on the member has to follow the
  // change by itself.
  NetworkConnection: subscription => NetworkConnection.shared().start(subscription),
  AppUpdating: subscription => AppUpdating.shared().start(subscription),
  CredentialsSaver: subscription => CredentialsSaver.shared().start(subscription),
  ApplicationSession: subscription => ApplicationSession.shared().start(subscription),
  NavigationAvailability: subscription => NavigationAvailability.shared().start(subscription),
  AppsFlyerTracker: subscription => AppsFlyerTracker.shared().start(subscription),
  ResetPasswordDeepLinkHandler: subscription =>
    ResetPasswordDeepLinkHandler.shared().start(subscription),
  EmailVerificationDeepLinkHandler: subscription =>
    EmailVerificationDeepLinkHandler.shared().start(subscription),
  RetentionDeepLinkTracker: subscription => RetentionDeepLinkTracker.shared().start(subscription),
  // The same instance hands its requested$ stream to AdTrackingOfferrer below.
  PushNotificationsPermissionsRequest: subscription =>
    PushNotificationsPermissionsRequest.shared().start(subscription),
  PushNotificationPermissionsChecker: subscription =>
    PushNotificationPermissionsChecker.shared().start(subscription),
  // Gets the two streams as arguments. LocationPermissionsService starts only some lines further
  // down, so its locationEnabled$ has to exist before its start has run.
  AdTrackingOfferrer: subscription =>
    AdTrackingOfferrer.shared().start(subscription, {
      location$: LocationPermissionsService.shared().locationEnabled$,
      pushRequested$: PushNotificationsPermissionsRequest.shared().requested$,
    }),
  AdTrackingService: subscription => AdTrackingService.shared().start(subscription),
  ConfigSharingInitializer: subscription => ConfigSharingInitializer.shared().start(subscription),
  LocationPermissionsService: subscription =>
    LocationPermissionsService.shared().start(subscription),
  StatusBarService: subscription => StatusBarService.start(subscription),
  PopupProvider: subscription => PopupProvider.start(subscription),
  ConsentManager: subscription => ConsentManager.shared().start(subscription),
  DemoUserController: subscription => DemoUserController.shared().start(subscription),
  PushNotificationsReceivedTracker: subscription =>
    PushNotificationsReceivedTracker.shared().start(subscription),
  PushNotificationsOpenedTracker: subscription =>
    PushNotificationsOpenedTracker.shared().start(subscription),
  // One of the two runs, never both: PushNotificationsResetBadge on Android,
  // PushNotificationsSetBadge elsewhere. Either is logged as "badge" if its start fails.
  badge: subscription =>
    (isAndroid ? PushNotificationsResetBadge : PushNotificationsSetBadge)
      .shared()
      .start(subscription),
};

/** The daily draw is for students of a campus. Called at each step of the campus tags' load. */
const fetchDrawOfCampus = () => {
  // Read anew at each call, since the tags may still be arriving: with 0 campus tags the step ends
  // without a request, with 1 or more the member counts as a student.
  const isStudent = context.user.tags.selectors.campusTags.length > 0;
  // Looks at the flag at this moment only. If it turns true later, that alone brings no request;
  // the next call of this function does.
  if (isStudent && context.config.store.getState().dailyDropEnabled) {
    // Both requests go out side by side, without untilAnswered, and go out again if a later step
    // of the load finds the two conditions met.
    context.benefits.actions.getStudentInviteCodes();
    context.benefits.actions.fetchDailyDropStatus();
  }
};

/** Settles the like that the session before has left hidden, and none that is hidden meanwhile. */
const fetchLikesAndSettle = () => {
  // Keeps the selectors and not the value, because lastDeletedLike is read twice and the second
  // reading must show the state at the time of the answer.
  const {actions, selectors} = context.likes;
  // Taken once, before the first request and outside the repeated load. Were it read at each try,
  // a like hidden between two tries would pass for one from the session before.
  const left = selectors.lastDeletedLike;
  untilAnswered(done =>
    actions.fetchLikes({omit: 0}, error => {
      // After a failure nothing is settled: the error goes to untilAnswered, and the comparison
      // waits for a try that succeeds.
      if (error) {
        done(error);
      } else if (selectors.lastDeletedLike === left) {
        // Say A was hidden before the load. If A is still the last one when the likes arrive, it
        // is settled; if the member has hidden B meanwhile, B differs from A and is left alone.
        // With no hidden like at either time the two are equal as well, so the action must cope
        // with having nothing to delete.
        actions.deleteLastDeletedLikeFromPrevSession();
      }
    }),
  );
};

/** For each member who signs in, before their services. */
export const memberFetches: MemberWork = {
  // First in the map, so that the id is set before the other work for this member begins.
  crashReports: memberId => crashReports.setUserId(memberId),
  keepStoredValuesForOwner,
  keepQuizForOwner,
  fetchQuizQuestions,
  // Stands behind keepStoredValuesForOwner, which has been given the new member's id by then, and
  // before fetchDelayedLikes, which belongs to the same store.
  restoreMyLikes: () => context.myLikes.actions.updateStateWithPersistence(),
  fetchProfile: repeated(done => context.user.profile.actions.get(done)),
  // The lines wrapped in repeated go through untilAnswered; this one, like those for experiment
  // tags, campus tags, stickers and vowels, is called once and leaves a failure to its action.
  fetchUserTags: () => context.user.tags.actions.fetchUserTags({}),
  fetchVerificationTag: repeated(done => context.user.tags.actions.fetchUserVerificationTag(done)),
  fetchWelcomeBonusTag: repeated(done => context.user.tags.actions.fetchUserWelcomeBonusTag(done)),
  fetchWaitListTag: repeated(done => context.user.tags.actions.fetchUserWaitListTag(done)),
  fetchAdvertisingTag: repeated(done => context.user.tags.actions.fetchUserAdvertisingTag(done)),
  fetchAppsFlyerIdTag: repeated(done => context.user.tags.actions.fetchUserAppsFlyerIdTag(done)),
  fetchDeclinedCount: repeated(done =>
    context.waitingList.actions.fetchWaitListDeclinedCount(done),
  ),
  fetchExperimentTags: () => context.user.tags.actions.fetchUserExperimentTags(),
  // The function is handed over, not called: whether the draw concerns the member depends on tags
  // that this load brings. Called directly, it would look at the tags before they are there.
  fetchCampusTags: () => context.user.tags.actions.fetchUserCampusTags(fetchDrawOfCampus),
  fetchInterests: repeated(done => context.user.interests.actions.get(done)),
  fetchMedia: repeated(done => context.user.media.actions.get(done)),
  fetchPreferences: repeated(done => context.user.preferences.actions.get(done)),
  fetchBenefitCodes: repeated(done => context.benefits.actions.fetchBenefitCodes(done)),
  fetchPartnerInviteCodes: repeated(done => context.benefits.actions.getPartnerInviteCodes(done)),
  fetchContacts: repeated(done => context.contacts.actions.fetchContacts(done)),
  fetchLikes: fetchLikesAndSettle,
  fetchProfileVisitors: repeated(done =>
    context.profileVisitors.actions.fetchProfileVisitors({omit: 0}, done),
  ),
  fetchDelayedLikes: repeated(done => context.myLikes.actions.fetchDelayedLikes(done)),
  fetchVozizBalance: repeated(done => context.shop.actions.fetchVozizBalance(done)),
  fetchBenefits: repeated(done => context.benefits.actions.fetchBenefits(done)),
  fetchBoosts: repeated(done => context.boostProfile.actions.fetchBoostProfileBalance(done)),
  fetchStickersConfig: () => context.stickers.actions.fetchStickersConfig(),
  // For values of the configuration that depend on them.
  fetchVowels: () => context.user.tags.actions.fetchUserVowels(),
};

/** They stop when the member signs out. */
export const memberServices: MemberStarts = {
  endFinishedQuiz,
  // The fetches of this member have been called before the first service starts, but nobody has
  // waited for their answers. A service here must therefore cope with stores that are not filled
  // yet.
  AIUserPreferencesUpdaterService: subscription =>
    AIUserPreferencesUpdaterService.shared().start(subscription),
  // The shared instance stays from one member to the next; aiGate in memberResets shuts the gate
  // it holds.
  AIUserAvailabilityService: subscription => AIUserAvailabilityService.shared().start(subscription),
  AiBotFlowNavigatorService: subscription => AiBotFlowNavigatorService.shared().start(subscription),
  allowPopups,
  UserMediaCheckerService: subscription => UserMediaCheckerService.shared().start(subscription),
  // The end of the subscription leaves the same instance in place, so its state is cleared
  // separately, by waitingListDecision in memberResets.
  WaitingListHandlerService: subscription => WaitingListHandlerService.shared().start(subscription),
  UserVerificationCheckerService: subscription =>
    UserVerificationCheckerService.shared().start(subscription),
  UserVerificationCheckerOnboardingService: subscription =>
    UserVerificationCheckerOnboardingService.shared().start(subscription),
  UserAdvertisingUpdaterService: subscription =>
    UserAdvertisingUpdaterService.shared().start(subscription),
  UserPromoCodeApplyerService: subscription =>
    UserPromoCodeApplyerService.shared().start(subscription),
  FeedFiltersListenerService: subscription =>
    FeedFiltersListenerService.shared().start(subscription),
  // Has a gate like that of AIUserAvailabilityService, which memberResets shuts under
  // locationGate.
  LocationRealmSwitcherService: subscription =>
    LocationRealmSwitcherService.shared().start(subscription),
  // The shared instance is told the id at each start, so after a change it serves the new member.
  // EventsInboxConnectionController starts further down, when the inbox already has this id.
  EventsInbox: (subscription, id) => EventsInbox.shared().start(subscription, id),
  ScreensTrackingService: subscription => ScreensTrackingService.shared().start(subscription),
  UserModerationCheckerService: subscription =>
    UserModerationCheckerService.shared().start(subscription),
  RefusedLikeService: subscription => RefusedLikeService.start(subscription),
  RatingCollectorService: subscription => RatingCollectorService.shared().start(subscription),
  ScreenshotsPreventerService: subscription =>
    ScreenshotsPreventerService.shared().start(subscription),
  OrvelChatMessagesLoaderService: subscription =>
    OrvelChatMessagesLoaderService.shared().start(subscription),
  CardGameStateChangeListener: subscription =>
    CardGameStateChangeListener.shared().start(subscription),
  MessagesReader: subscription => MessagesReader.shared().start(subscription),
  RatingAndReviewCollector: subscription => RatingAndReviewCollector.shared().start(subscription),
  DailyFreeVozizPopupService: subscription =>
    DailyFreeVozizPopupService.shared().start(subscription),
  NonBinaryDisclaimerPopupService: subscription =>
    NonBinaryDisclaimerPopupService.shared().start(subscription),
  PartnerInviteCodeListenerService: subscription =>
    PartnerInviteCodeListenerService.shared().start(subscription),
  StudentInviteCodeListenerService: subscription =>
    StudentInviteCodeListenerService.shared().start(subscription),
  BuyPremiumWithoutDiscountPopupService: subscription =>
    BuyPremiumWithoutDiscountPopupService.shared().start(subscription),
  FreeVozizPremiumPopupService: subscription =>
    FreeVozizPremiumPopupService.shared().start(subscription),
  StudentSignUpPopupService: subscription => StudentSignUpPopupService.shared().start(subscription),
  FreePremiumAfterRegPopupService: subscription =>
    FreePremiumAfterRegPopupService.shared().start(subscription),
  EventsInboxConnectionController: subscription =>
    EventsInboxConnectionController.shared().start(subscription),
  // Here the id goes to shared and not to start, as in the three other lines below that call
  // shared with it.
  FingerprintSender: (subscription, id) => FingerprintSender.shared(id).start(subscription),
  PushNotificationsPermissionsTracker: (subscription, id) =>
    PushNotificationsPermissionsTracker.shared(id).start(subscription),
  NavigationStateBasedNotificationsDismisser: (subscription, id) =>
    NavigationStateBasedNotificationsDismisser.shared(id).start(subscription),
  UserPushNotificationsTokenActualizer: subscription =>
    UserPushNotificationsTokenActualizer.shared().start(subscription),
  PurchasesAutoRestoring: (subscription, id) =>
    PurchasesAutoRestoring.shared(id).start(subscription),
  LocationProviderService: subscription => LocationProviderService.shared().start(subscription),
  PartnerInviteLinkChecker: subscription => PartnerInviteLinkChecker.shared().start(subscription),
  offerPartnerInvitation,
  StudentInviteLinkChecker: subscription => StudentInviteLinkChecker.shared().start(subscription),
  ChatDeletionListenerService: subscription =>
    ChatDeletionListenerService.shared().start(subscription),
  // Its start takes no subscription, so the end of the member's group does not reach it;
  // liveActivities in memberResets stops it. The two lines belong together.
  LiveActivityNotificationsInitializer: () => LiveActivityNotificationsInitializer.shared().start(),
  LiveActivityPushNotificationsTokenActualizer: subscription =>
    LiveActivityPushNotificationsTokenActualizer.shared().start(subscription),
  // Gets the subscription and has a stop of its own besides, which memberResets calls under
  // premiumPackagesCache.
  NoSubDiscountTagListenerService: subscription =>
    NoSubDiscountTagListenerService.shared().start(subscription),
  // What the helper remembers is cleared by autoApproval in memberResets, as the instance is
  // shared between members.
  WaitingListAutoApproveHelper: subscription =>
    WaitingListAutoApproveHelper.shared().start(subscription),
  WebDeepLinkHandler: subscription => WebDeepLinkHandler.shared().start(subscription),
  // Nothing to start: this only leaves a teardown for when the member signs out, is replaced by
  // another or the bootstrap ends. In the first two cases it runs before memberResets, since
  // switchMap closes the old group before it handles the new id.
  oldLinks: subscription => subscription.add(() => UrlWatcher.shared().forget()),
};

/** So that nothing of one member reaches the next one on the device. */
export const memberResets: Work = {
  // The map runs when "1" signs out, when "2" replaces "1", and at the first look at the member if
  // nobody is signed in. It does not run when "1" signs in after nobody, so what was gathered
  // before the sign-in stays. In a replacement the loads for "2" follow directly, so a reset has
  // to be finished when it returns, or it could wipe their data. A new store with a member's data
  // needs a line here.
  feed: () => context.feed.actions.reset(),
  filters: () => context.filters.actions.reset(),
  profile: () => context.user.profile.actions.reset(),
  interests: () => context.user.interests.actions.reset(),
  media: () => context.user.media.actions.reset(),
  preferences: () => context.user.preferences.actions.reset(),
  tags: () => context.user.tags.actions.reset(),
  myLikes: () => context.myLikes.actions.reset(),
  objectStorage: () => context.objectStorage.actions.reset(),
  messages: () => context.messages.actions.reset(),
  contacts: () => context.contacts.actions.reset(),
  benefits: () => context.benefits.actions.reset(),
  boostProfile: () => context.boostProfile.actions.reset(),
  likes: () => context.likes.actions.reset(),
  orvelChat: () => context.orvelChat.actions.reset(),
  profileVisitors: () => context.profileVisitors.actions.reset(),
  waitingList: () => context.waitingList.actions.reset(),
  aiUserPreferences: () => context.aiUserPreferences.actions.reset(),
  users: () => context.users.actions.reset(),
  shop: () => context.shop.actions.reset(),
  // Lives beside the useUser hook and not in context, so it has a line of its own besides the
  // reset of context.users.
  usersRequestedCache: () => usersRequestedCache.reset(),
  waitingListDecision: () => WaitingListHandlerService.shared().resetState(),
  valueHolders: resetMemberValues,
  // Sets one value and leaves the rest of the service alone: the next member starts with the gate
  // shut, until something opens it again.
  aiGate: () => AIUserAvailabilityService.shared().setCouldMakeSearchRequest(false),
  locationGate: () => LocationRealmSwitcherService.shared().setCouldMakeSearchRequest(false),
  // The counterpart of the start in memberServices. As the resets also run when nobody has signed
  // in yet, stop may come without a start before it; the same holds for the stop in the next line.
  liveActivities: () => LiveActivityNotificationsInitializer.shared().stop(),
  premiumPackagesCache: () => NoSubDiscountTagListenerService.shared().stop(),
  autoApproval: () => WaitingListAutoApproveHelper.shared().reset(),
  // Last, when the stores have been reset: calls still held from the former member's time are
  // dropped, so that none of them is carried out for the next.
  heldNavigation: () => NavigationService.dropHeldCalls(),
};
