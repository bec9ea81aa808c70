/*
 * Maps a name for each of the application's pictures to a function that gives its source. The
 * entries of `files` are bare `require` calls; `loaders` passes each through `densePicture`, which
 * on the web picks the file for the screen, and wraps the whole in `singleton`. `images` joins the
 * result with `startImages`, which are taken as they are. Callers know only the key, so a file can
 * be replaced or renamed by changing its path here.
 */
import type {ImageRequireSource} from 'react-native';
import {singleton} from '@/core/singleton';
import {densePicture} from './densePicture';
import {startImages} from './startImages';

/**
 * Each `require` keeps a literal path, because Metro resolves it while bundling; a path composed
 * from the key would not work. A file that is missing therefore breaks the build and not the
 * screen that shows it. The arrow around the call puts off the loading until the picture is asked
 * for.
 */
const files = {
  // Icons for headers, lists and controls
  backIcon: () => require('./assets/back_icon.png'),
  // Separate from `backIcon`: changing one picture leaves the other as it is.
  headerBackIcon: () => require('./assets/header_back_icon.webp'),
  closeIcon: () => require('./assets/close_icon.png'),
  // The black forms are files of their own and not a tint, so a new shape for the close icon has
  // to be drawn in three files.
  closeIconBlack: () => require('./assets/close_icon_black.webp'),
  closeIconBlackSmall: () => require('./assets/close_icon_black_small.webp'),
  reportIcon: () => require('./assets/report_icon.png'),
  supportIcon: () => require('./assets/support_icon.png'),
  // The key leaves out the file's `-new`, and so do others below. Look a picture up by its path
  // here rather than guess the file from the key.
  shareIcon: () => require('./assets/share-icon-new.webp'),
  editIcon: () => require('./assets/edit_icon.webp'),
  copyIcon: () => require('./assets/copy.webp'),
  plusIcon: () => require('./assets/plus_icon.webp'),
  plusIconRound: () => require('./assets/plus-icon-round.webp'),
  removeIcon: () => require('./assets/remove_icon.webp'),
  checkIcon: () => require('./assets/check_icon.webp'),
  checkIconBlack: () => require('./assets/check_icon_black.webp'),
  checkIconActive: () => require('./assets/check_icon_active.webp'),
  checkboxIcon: () => require('./assets/checkbox.webp'),
  radioOn: () => require('./assets/radio-on.webp'),
  // The two states are two files. They need the same size, or the control would jump when it
  // changes.
  radioOff: () => require('./assets/radio-off.webp'),
  infoIcon: () => require('./assets/info_icon.webp'),
  // The numbered keys here and below are pictures in their own right. The number is part of the
  // name, and nothing in this map picks a picture by it.
  infoIcon2: () => require('./assets/info-icon-2.webp'),
  warningIcon: () => require('./assets/warning_icon.webp'),
  lockIcon: () => require('./assets/lock-icon.webp'),
  eyeOpenedIcon: () => require('./assets/eye_opened_icon.webp'),
  eyeClosedIcon: () => require('./assets/eye_closed_icon.webp'),
  // A third eye beside the opened and the closed one, with its own file.
  eyeIcon: () => require('./assets/eye-icon.webp'),
  infinityIcon: () => require('./assets/infinity-icon.webp'),
  filterIcon: () => require('./assets/filter_icon.webp'),
  magnifyIcon: () => require('./assets/magnify-icon.webp'),
  // `magnifyIcon` and `magnifierIcon` differ by a few letters and load different files, so a slip
  // between the two passes the type check.
  magnifierIcon: () => require('./assets/magnifier.webp'),
  verifiedIcon: () => require('./assets/verified-icon.webp'),
  premiumFilterCrown: () => require('./assets/premium-filter-crown.webp'),
  privateIcon: () => require('./assets/private_icon.webp'),
  freeIcon: () => require('./assets/free-icon.webp'),
  arrow: () => require('./assets/arrow.webp'),
  // `arrow`, `arrow2`, `arrow3` and `arrow4` do not tell their direction, as `arrowBottom` does;
  // open the file before choosing one.
  arrow2: () => require('./assets/arrow-2.webp'),
  arrow3: () => require('./assets/arrow-3.webp'),
  arrow4: () => require('./assets/arrow-4.webp'),
  arrowBottom: () => require('./assets/arrow-bottom.webp'),
  messageCardArrow: () => require('./assets/message-card-arrow.webp'),
  star1: () => require('./assets/star_1.webp'),
  star2: () => require('./assets/star_2.webp'),
  loadingSpinner: () => require('./assets/loading_spinner.webp'),
  // The large spinner has its own file, so a change to the look of `loadingSpinner` has to be
  // repeated here.
  loadingSpinnerLarge: () => require('./assets/loading_spinner_large.webp'),
  // Brand and sign-in
  logoWithBlackCaption: () => require('./assets/logo_with_black_caption.webp'),
  googleIcon: () => require('./assets/google_icon.webp'),
  appleIcon: () => require('./assets/apple_icon.webp'),
  facebookIcon: () => require('./assets/facebook_icon.png'),
  passwordRecoveryImage: () => require('./assets/password-recovery.webp'),
  // Students
  studentsStartScreenLaptop: () =>
    require('./assets/students/start-screen/start-screen-laptop.webp'),
  studentsStartScreenHeart: () => require('./assets/students/start-screen/start-screen-heart.webp'),
  // The `-2` belongs to the file alone; there is no second key for the arrows.
  studentsStartScreenArrows: () =>
    require('./assets/students/start-screen/start-screen-arrows-2.webp'),
  studentsStartScreenFlight: () =>
    require('./assets/students/start-screen/start-screen-flight.webp'),
  // Tab bar and tab switchers
  tabBarFeed: () => require('./assets/tab_bar_feed.webp'),
  // Each of the five tabs has two pictures: the key that ends in `Disabled` loads the file with
  // `inactive` in its name. A new tab needs both.
  tabBarFeedDisabled: () => require('./assets/tab_bar_feed_inactive.webp'),
  tabBarProfileVisitors: () => require('./assets/tab_bar_profile_visitors.webp'),
  tabBarProfileVisitorsDisabled: () => require('./assets/tab_bar_profile_visitors_inactive.webp'),
  tabBarLike: () => require('./assets/tab_bar_likes_users.webp'),
  // Here `inactive` stands in the middle of the file's name and not at its end, as it does for the
  // other tabs.
  tabBarLikeDisabled: () => require('./assets/tab_bar_likes_inactive_users.webp'),
  tabBarChat: () => require('./assets/tab_bar_chat.webp'),
  tabBarChatDisabled: () => require('./assets/tab_bar_chat_inactive.webp'),
  tabBarProfile: () => require('./assets/tab_bar_profile.webp'),
  tabBarProfileDisabled: () => require('./assets/tab_bar_profile_inactive.webp'),
  tabBackground: () => require('./assets/tab-background.webp'),
  tabBackground2: () => require('./assets/tab-background-2.webp'),
  // Avatars and photo placeholders
  defaultAvatar: () => require('./assets/default_avatar_white.png'),
  defaultAvatarRound: () => require('./assets/default-avatar-round.webp'),
  avatarPlaceholderRound: () => require('./assets/avatar-placeholder-round.webp'),
  // The spelling of gender is not uniform. These keys end in `Female` and `Male` and their files
  // in `fem` and `mal`, while `likesNoResultFem` below loads a file that ends in `female`. Check
  // the ending before a key is built from a gender.
  noAvatarFemale: () => require('./assets/no-avatar-fem.webp'),
  noAvatarMale: () => require('./assets/no-avatar-mal.webp'),
  noPhotoFemale: () => require('./assets/no-photo-yet-fem.webp'),
  noPhotoMale: () => require('./assets/no-photo-yet-mal.webp'),
  popularUserAvatarBackground: () => require('./assets/popular-user-avatar-background.webp'),
  // Four backgrounds, numbered without a gap; code that picks one by number must keep to 1 through
  // 4.
  popularBackground1: () => require('./assets/popular-background-1.webp'),
  popularBackground2: () => require('./assets/popular-background-2.webp'),
  popularBackground3: () => require('./assets/popular-background-3.webp'),
  popularBackground4: () => require('./assets/popular-background-4.webp'),
  // Empty lists
  feedNoResultFemale: () => require('./assets/feed-no-result-female.webp'),
  // The two feed pictures are `Female` and `White`, not `Female` and `Male`, so a key made by
  // adding the gender finds nothing for a man.
  feedNoResultWhite: () => require('./assets/feed-no-result-white.webp'),
  likesNoResultFem: () => require('./assets/likes-no-result-female.webp'),
  likesNoResultMal: () => require('./assets/likes-no-result-male.webp'),
  // The same `Fem` and `Mal` endings as for the likes above, so one rule can choose the picture
  // for both lists.
  profileVisitorsNoResultFem: () => require('./assets/profile-visitors-no-result-female.webp'),
  profileVisitorsNoResultMal: () => require('./assets/profile-visitors-no-result-male.webp'),
  chatsNoResult: () => require('./assets/chats-no-result.webp'),
  // The file's name has no `bot` in it; search for `ai-flow` to find it.
  aiBotFlowEmptyListImage: () => require('./assets/ai-flow-empty-list-image.webp'),
  aiBotFlowEmptyListImage2: () => require('./assets/ai-flow-empty-list-image-2.webp'),
  // Chat
  chatIcon: () => require('./assets/chat_icon.webp'),
  deliveryStatusSent: () => require('./assets/delivery-status-sent.webp'),
  deliveryStatusDelivered: () => require('./assets/delivery-status-delivered.webp'),
  deletedMessageIcon: () => require('./assets/deleted-message-icon.webp'),
  playIconSmall: () => require('./assets/play-icon-small.webp'),
  mediaTabBar: () => require('./assets/media-tab-bar.webp'),
  gifIcon: () => require('./assets/gif-icon.webp'),
  stickersIcon: () => require('./assets/stickers-icon.webp'),
  keyboardIcon: () => require('./assets/keyboard-icon.webp'),
  uploadMediaIcon: () => require('./assets/upload_media_icon.webp'),
  sendMessageIcon: () => require('./assets/send_message_icon.webp'),
  sendMessageEditedIcon: () => require('./assets/send_message_edited_icon.webp'),
  // A third send picture: this key loads neither `sendMessageIcon` nor its `Edited` form.
  sendIcon: () => require('./assets/send-icon.webp'),
  // There is no `Male` key beside this one, so it cannot be switched by gender.
  waitForAnswerFemale: () => require('./assets/wait-for-answer-female.webp'),
  lastFreeMessage: () => require('./assets/last-free-message.webp'),
  flashMessage: () => require('./assets/flash-message.webp'),
  flashMessageModalImage: () => require('./assets/flash-message-modal-image.webp'),
  flashMessageButton: () => require('./assets/flash-message-button.webp'),
  safeModeIcon: () => require('./assets/safe-mode-icon.webp'),
  safeModeEnabledIcon: () => require('./assets/safe-mode-enabled-icon.webp'),
  showFace: () => require('./assets/show-face.webp'),
  selfieDescription: () => require('./assets/selfie-description.webp'),
  selfieVerified: () => require('./assets/selfie-verified.webp'),
  spicyIcon: () => require('./assets/spicy-icon.webp'),
  spicyIcon2: () => require('./assets/spicy-icon-2.webp'),
  spicyOverlayArrow: () => require('./assets/spicy-overlay-arrow.webp'),
  spicyOverlayArrow2: () => require('./assets/spicy-overlay-arrow-2.webp'),
  upvoteDownvoteArrow: () => require('./assets/upvote-downvote-arrow.webp'),
  // The filled arrow is a file of its own. It has to match the plain one in size and position if
  // one is to take the other's place without a jump.
  upvoteDownvoteArrowFilled: () => require('./assets/upvote-downvote-arrow-filled.webp'),
  orvelChatAvatar: () => require('./assets/orvel-chat-avatar-new.webp'),
  // Verification and permission requests
  verificationExample: () => require('./assets/verification-example-girl.webp'),
  // The declined and approved examples are separate from `verificationExample`, so replacing the
  // person shown there does not change these.
  verificationDeclinedExample: () => require('./assets/verification-declined-example.webp'),
  verificationApprovedExample: () => require('./assets/verification-approved-example.webp'),
  verificationWomanIllustration: () => require('./assets/verification-woman-illustration.webp'),
  locationRequestImage: () => require('./assets/location-request.webp'),
  locationRequestImage2: () => require('./assets/location-request-2.webp'),
  bannerAllowLocation: () => require('./assets/banner-allow-location.webp'),
  cameraRequestImage: () => require('./assets/camera-request-image.webp'),
  microphoneRequestImage: () => require('./assets/microphone-request-image.webp'),
  // Likes, boosts, banners and premium offers
  outOfLikesIcon: () => require('./assets/out-of-likes-image.webp'),
  // `Icon` in this key and in `outOfLikesIcon` is `image` in the files' names, so the ending tells
  // nothing about the size.
  likesRenewIcon: () => require('./assets/likes-renew-image.webp'),
  rewindIcon: () => require('./assets/rewind-icon.webp'),
  boostProfileFem: () => require('./assets/boost-profile-fem.webp'),
  boostProfileMal: () => require('./assets/boost-profile-mal.webp'),
  // Gender and `AfterPremium` are independent: two by two gives four files, and each of the four
  // has a `WhiteListing` key further down. A change to one usually concerns the other seven.
  boostProfileAfterPremiumFem: () => require('./assets/boost-profile-after-premium-fem.webp'),
  boostProfileAfterPremiumMal: () => require('./assets/boost-profile-after-premium-mal.webp'),
  bannerGetMoreLikesSmallFem: () => require('./assets/banner-get-more-likes-small-fem-new.webp'),
  // Of the two small banners only this one has a `WhiteListing` key; the `Fem` one has none.
  bannerGetMoreLikesSmallMal: () => require('./assets/banner-get-more-likes-small-mal-new.webp'),
  bannerAttractVisitorsFem: () => require('./assets/banner-attract-visitors-fem.webp'),
  bannerAttractVisitorsMal: () => require('./assets/banner-attract-visitors-mal.webp'),
  bannerModerationInProgress: () => require('./assets/banner-moderation-in-progress.webp'),
  // `banner` is in the key only; this file and the next are named after the arrow.
  bannerArrowWhiteInside: () => require('./assets/arrow-white-inside.webp'),
  bannerArrowLightInside: () => require('./assets/arrow-light-inside.webp'),
  unlockOnline: () => require('./assets/unlock-online.webp'),
  welcomeBonusModal: () => require('./assets/welcome-bonus-modal.webp'),
  freePremiumBackground: () => require('./assets/free-premium-background.webp'),
  freePremiumAfterRegBackground: () => require('./assets/free-premium-after-reg-background.webp'),
  freePremiumAfterRegBackground2: () =>
    require('./assets/free-premium-after-reg-background-2.webp'),
  // The animations hold a `freePremiumBeforeDeleteAnimation` with nearly the same name; this key
  // gives a still picture.
  freePremiumBeforeDeleteBackground: () =>
    require('./assets/free-premium-before-delete-background.webp'),
  vipPass: () => require('./assets/vip-pass.webp'),
  // AI companions
  aiUserMessageModal: () => require('./assets/ai-user-message-modal.webp'),
  aiUserDescriptionModal: () => require('./assets/ai-user-description-modal.webp'),
  aiUsersSwitch: () => require('./assets/ai-users-switch.webp'),
  // Photos 1 to 3, numbered without a gap. A fourth needs its own line here before anything can
  // ask for it.
  veyaPhoto1: () => require('./assets/veya-photo-1.webp'),
  veyaPhoto2: () => require('./assets/veya-photo-2.webp'),
  veyaPhoto3: () => require('./assets/veya-photo-3.webp'),
  // Partners and the waiting list
  partners: () => require('./assets/partners.webp'),
  partnerPairIcon: () => require('./assets/partner-pair-icon.webp'),
  waitListStatusFemale: () => require('./assets/wait-list-status-female.webp'),
  // Here key and file both spell out the gender, unlike the avatars and empty lists above.
  waitListStatusMale: () => require('./assets/wait-list-status-male.webp'),
  almostThereBackground: () => require('./assets/almost-there-background.webp'),
  profileCheckInProgressLight: () => require('./assets/profile-check-in-progress-light.webp'),
  // Both pictures are for `Men` by name, and no such pair exists for women, so the gender has to
  // be settled before one of these is chosen.
  youAreInMen1: () => require('./assets/you-are-in-men-1.webp'),
  youAreInMen2: () => require('./assets/you-are-in-men-2.webp'),
  firework: () => require('./assets/firework.webp'),
  // Invite friends
  flyingDollarsSmall: () => require('./assets/invite-friends/flying-dollars-small.webp'),
  // Small, medium and large are three files. `dailyDropFlyingDollars` is a fourth picture from
  // another folder and does not change with them.
  flyingDollarsMedium: () => require('./assets/invite-friends/flying-dollars-medium.webp'),
  flyingDollarsLarge: () => require('./assets/invite-friends/flying-dollars-large.webp'),
  cloud1: () => require('./assets/invite-friends/cloud-1.webp'),
  cloud2: () => require('./assets/invite-friends/cloud-2.webp'),
  cloud3: () => require('./assets/invite-friends/cloud-3.webp'),
  inviteIcon: () => require('./assets/invite-friends/invite-icon.webp'),
  // Card action buttons
  transparentButtonBackground: () =>
    require('./assets/action-buttons/transparent-button-background.webp'),
  perfumeButtonBackground: () =>
    require('./assets/action-buttons/perfume-button-background-new.webp'),
  lightButtonBackground: () => require('./assets/action-buttons/light-button-background.webp'),
  addUserIcon: () => require('./assets/action-buttons/add-user-icon.webp'),
  // Two letters part this key from `addUserIcon`. Both are valid, so the compiler does not notice
  // a mix-up.
  addedUserIcon: () => require('./assets/action-buttons/added-user-icon.webp'),
  hideUserIcon: () => require('./assets/action-buttons/hide-user-icon.webp'),
  chatButtonIcon: () => require('./assets/action-buttons/chat-button-icon.webp'),
  popularUserButtonFire: () => require('./assets/action-buttons/popular-user-button-fire.webp'),
  // Ridud Uvuz
  clock: () => require('./assets/daily-drop/clock.webp'),
  dailyDropBackground: () => require('./assets/daily-drop/daily-drop-background.webp'),
  dailyDropBackground2: () => require('./assets/daily-drop/daily-drop-background-2.webp'),
  dailyDropFlyingDollars: () => require('./assets/daily-drop/daily-drop-flying-dollars.webp'),
  prizeBag: () => require('./assets/daily-drop/prize-bag.webp'),
  prizeCup: () => require('./assets/daily-drop/prize-cup.webp'),
  prizeEnvelope: () => require('./assets/daily-drop/prize-envelope.webp'),
  timerBackground: () => require('./assets/daily-drop/timer-background.webp'),
  likeIconStroke: () => require('./assets/daily-drop/like-stroke.webp'),
  // Loads `warning-icon` from the `daily-drop` folder, while `warningIcon` loads `warning_icon`
  // from the folder above. `Triangle` keeps the keys apart, since an object holds one value for
  // each key.
  warningIconTriangle: () => require('./assets/daily-drop/warning-icon.webp'),
  resultCardBackground: () => require('./assets/daily-drop/result-card-background.webp'),
  resultCardScratchBackground: () =>
    require('./assets/daily-drop/result-card-scratch-background.webp'),
  noWinCardBackground: () => require('./assets/daily-drop/no-win-card-background.webp'),
  // The `resultPrize` pictures are separate from `prizeBag`, `prizeCup` and `prizeEnvelope` above.
  // Three of the four have such a partner; `resultPrizeVoziz` has none.
  resultPrizeCup: () => require('./assets/daily-drop/result-prize-cup.webp'),
  resultPrizeBag: () => require('./assets/daily-drop/result-prize-bag.webp'),
  resultPrizeEnvelope: () => require('./assets/daily-drop/result-prize-envelope.webp'),
  resultPrizeVoziz: () => require('./assets/daily-drop/result-prize-voziz.webp'),
  winnerCrown: () => require('./assets/daily-drop/winner-crown.webp'),
  emailBackground: () => require('./assets/daily-drop/email-background.webp'),
  // Chat camera and disappearing media
  zeroOneSec: () => require('./assets/camera/100ms.webp'),
  // Below one second the files count in milliseconds and the keys in seconds: 0.25 seconds is
  // `250ms` and 0.5 is `500ms`. From one second on both count in seconds.
  zeroTwentyFiveSec: () => require('./assets/camera/250ms.webp'),
  zeroFiveSec: () => require('./assets/camera/500ms.webp'),
  oneSec: () => require('./assets/camera/1s.webp'),
  twoSec: () => require('./assets/camera/2s.webp'),
  threeSec: () => require('./assets/camera/3s.webp'),
  fourSec: () => require('./assets/camera/4s.webp'),
  fiveSec: () => require('./assets/camera/5s.webp'),
  sixSec: () => require('./assets/camera/6s.webp'),
  sevenSec: () => require('./assets/camera/7s.webp'),
  eightSec: () => require('./assets/camera/8s.webp'),
  nineSec: () => require('./assets/camera/9s.webp'),
  // The last of the whole seconds, which run from one to ten without a gap. A length such as 12
  // has no picture.
  tenSec: () => require('./assets/camera/10s.webp'),
  showOnce: () => require('./assets/camera/show-once.webp'),
  keepInChat: () => require('./assets/camera/keep-in-chat.webp'),
  disappearingMessageSeen: () => require('./assets/camera/disappearing-message-seen.webp'),
  cameraRollIcon: () => require('./assets/camera/camera-roll-icon.webp'),
  rotateIcon: () => require('./assets/camera/rotate-icon.webp'),
  loopOn: () => require('./assets/camera/loop-on.webp'),
  loopOff: () => require('./assets/camera/loop-off.webp'),
  soundOn: () => require('./assets/camera/sound-on.webp'),
  soundOff: () => require('./assets/camera/sound-off.webp'),
  // Questionnaire illustrations
  nameQuestionImage: () => require('./assets/onboarding/name.webp'),
  // Some pictures of this section have a second key that ends in `WhiteListing`, this one among
  // them. Others, such as `nameQuestionImage`, have a single picture.
  emailSignUpImage: () => require('./assets/onboarding/email-sign-up-new.webp'),
  addPhotoQuestionImage: () => require('./assets/onboarding/add-photo.webp'),
  desiredRelationshipQuestionImage: () => require('./assets/onboarding/desired-relationship.webp'),
  partnerQuestionImage: () => require('./assets/onboarding/partner.webp'),
  partnerSingleQuestionImage: () => require('./assets/onboarding/partner-single.webp'),
  partnerHaveQuestionImage: () => require('./assets/onboarding/partner-have.webp'),
  relationshipPreferenceQuestionImage: () =>
    require('./assets/onboarding/relationship-preference.webp'),
  // `Ambi`, `Mono` and `Poly` stand inside the key, before `QuestionImage`, though they end the
  // file's name. The key without them is a picture too and can serve while nothing is chosen.
  relationshipPreferenceAmbiQuestionImage: () =>
    require('./assets/onboarding/relationship-preference-ambi.webp'),
  relationshipPreferenceMonoQuestionImage: () =>
    require('./assets/onboarding/relationship-preference-mono.webp'),
  relationshipPreferencePolyQuestionImage: () =>
    require('./assets/onboarding/relationship-preference-poly.webp'),
  appExperienceMan: () => require('./assets/onboarding/app-experience-man-new.webp'),
  appExperienceManLast: () => require('./assets/onboarding/app-experience-man-last-new.webp'),
  // Unlike the variants grouped near the end, this one lies in `onboarding` and not in
  // `white-listing`.
  appExperienceManLastWhiteListing: () =>
    require('./assets/onboarding/app-experience-man-last-white-listing.webp'),
  // A man's pictures are `Man` and `ManLast`, a woman's `WomanFirst` and `WomanSecond`, so one
  // pattern of key does not reach both series.
  appExperienceWomanFirst: () => require('./assets/onboarding/app-experience-woman-first.webp'),
  appExperienceWomanSecond: () =>
    require('./assets/onboarding/app-experience-woman-second-new.webp'),
  agreeAndContinue: () => require('./assets/onboarding/agree-and-continue.webp'),
  areYouReady: () => require('./assets/onboarding/are-you-ready.webp'),
  letMinglingBegin: () => require('./assets/onboarding/let-mingling-begin.webp'),
  girlsPhotos: () => require('./assets/onboarding/girls-photos.webp'),
  // Card game
  cardRulesMain: () => require('./assets/card-game/card-rules-main.webp'),
  cardRule1: () => require('./assets/card-game/card-rule-1.webp'),
  cardRule2: () => require('./assets/card-game/card-rule-2.webp'),
  // The numbers go from 2 to 5: there is no `cardRule3` or `cardRule4`, so a loop that counts
  // would meet keys that do not exist.
  cardRule5: () => require('./assets/card-game/card-rule-5.webp'),
  cardExample1: () => require('./assets/card-game/card-examples/card-example-1.webp'),
  cardExample2: () => require('./assets/card-game/card-examples/card-example-2.webp'),
  cardExample3: () => require('./assets/card-game/card-examples/card-example-3.webp'),
  cardExample4: () => require('./assets/card-game/card-examples/card-example-4.webp'),
  // Unlike the first four, this file ends in `-new`. The keys stay regular, so callers may count
  // from 1 to 5.
  cardExample5: () => require('./assets/card-game/card-examples/card-example-5-new.webp'),
  // Shirts 1 to 8 have regular keys, and a key built from a number has to stay within them:
  // `images.cardShirt9` is undefined, and calling it throws.
  cardShirt1: () => require('./assets/card-game/card-shirts/card-shirt-1.webp'),
  cardShirt2: () => require('./assets/card-game/card-shirts/card-shirt-2.webp'),
  cardShirt3: () => require('./assets/card-game/card-shirts/card-shirt-3.webp'),
  cardShirt4: () => require('./assets/card-game/card-shirts/card-shirt-4.webp'),
  cardShirt5: () => require('./assets/card-game/card-shirts/card-shirt-5.webp'),
  cardShirt6: () => require('./assets/card-game/card-shirts/card-shirt-6.webp'),
  cardShirt7: () => require('./assets/card-game/card-shirts/card-shirt-7.webp'),
  cardShirt8: () => require('./assets/card-game/card-shirts/card-shirt-8.webp'),
  cardGameIcon: () => require('./assets/card-game/card-game-icon.webp'),
  cardGameIconChatInput: () => require('./assets/card-game/card-game-icon-chat-input.webp'),
  // The file's name is all lower case, `inapp`; a case-sensitive file system finds it only when it
  // is written so.
  cardGameIconInApp: () => require('./assets/card-game/card-game-icon-inapp.webp'),
  // Voziz and premium benefits
  vozizBenefitLikes: () => require('./assets/voziz-benefits/voziz-benefit-likes-new.webp'),
  // Of the four benefits named `vozizBenefit` only the likes have a small form, so a list of small
  // pictures cannot be made by adding `Small` to each key.
  vozizBenefitLikesSmall: () => require('./assets/voziz-benefits/voziz-benefit-likes-small.webp'),
  vozizBenefitFlashMessages: () =>
    require('./assets/voziz-benefits/voziz-benefit-flash-messages.webp'),
  vozizBenefitBoost: () => require('./assets/voziz-benefits/voziz-benefit-boost.webp'),
  vozizBenefitFollowUps: () => require('./assets/voziz-benefits/voziz-benefit-follow-ups.webp'),
  premiumDescriptionCities: () =>
    require('./assets/premium-banners/premium-description-cities.webp'),
  premiumDescriptionLikes: () => require('./assets/premium-banners/premium-description-likes.webp'),
  premiumDescriptionReadStatus: () =>
    require('./assets/premium-banners/premium-description-read-status.webp'),
  premiumDescriptionPopular: () =>
    require('./assets/premium-banners/premium-description-popular.webp'),
  premiumDescriptionLastSeen: () =>
    require('./assets/premium-banners/premium-description-last-seen.webp'),
  // The other keys that begin with `benefit` are animations or `WhiteListing` pictures; this one
  // is a plain still.
  benefitAIUserChat: () => require('./assets/premium-benefits/ai-user-chat.webp'),
  // Message context menu
  menuEditIcon: () => require('./assets/context-menu/edit-icon.webp'),
  // The menu has its own copy picture beside `copyIcon`, as it has its own edit picture beside
  // `editIcon`. A new look for the whole application has to be given to both.
  menuCopyIcon: () => require('./assets/context-menu/copy-icon.webp'),
  menuDeleteIcon: () => require('./assets/context-menu/delete-icon.webp'),
  // White-listing variants
  emailSignUpImageWhiteListing: () =>
    require('./assets/white-listing/email-sign-up-white-listing.webp'),
  // A key of this section is the plain key with `WhiteListing` added: `addPhotoQuestionImage`
  // becomes `addPhotoQuestionImageWhiteListing`. Not each picture has such a variant, so a caller
  // that adds the ending by hand must know that the key exists.
  addPhotoQuestionImageWhiteListing: () =>
    require('./assets/white-listing/add-photo-white-listing.webp'),
  almostThereBackgroundWhiteListing: () =>
    require('./assets/white-listing/almost-there-background-white-listing.webp'),
  appExperienceManWhiteListing: () =>
    require('./assets/white-listing/app-experience-man-white-listing.webp'),
  // Only the second of the woman's two pictures has a variant; `appExperienceWomanFirst` has none.
  appExperienceWomanSecondWhiteListing: () =>
    require('./assets/white-listing/app-experience-woman-second-white-listing.webp'),
  chatsNoResultWhiteListing: () =>
    require('./assets/white-listing/chats-no-result-white-listing.webp'),
  likesNoResultFemWhiteListing: () =>
    require('./assets/white-listing/likes-no-result-female-white-listing.webp'),
  likesNoResultMalWhiteListing: () =>
    require('./assets/white-listing/likes-no-result-male-white-listing.webp'),
  profileCheckInProgressLightWhiteListing: () =>
    require('./assets/white-listing/profile-check-in-progress-light-white-listing.webp'),
  profileVisitorsNoResultFemWhiteListing: () =>
    require('./assets/white-listing/profile-visitors-no-result-female-white-listing.webp'),
  profileVisitorsNoResultMalWhiteListing: () =>
    require('./assets/white-listing/profile-visitors-no-result-male-white-listing.webp'),
  selfieDescriptionWhiteListing: () =>
    require('./assets/white-listing/selfie-description-white-listing.webp'),
  boostProfileFemWhiteListing: () =>
    require('./assets/white-listing/boost-profile-fem-white-listing.webp'),
  boostProfileMalWhiteListing: () =>
    require('./assets/white-listing/boost-profile-mal-white-listing.webp'),
  boostProfileAfterPremiumFemWhiteListing: () =>
    require('./assets/white-listing/boost-profile-after-premium-fem-white-listing.webp'),
  boostProfileAfterPremiumMalWhiteListing: () =>
    require('./assets/white-listing/boost-profile-after-premium-mal-white-listing.webp'),
  bannerGetMoreLikesSmallMalWhiteListing: () =>
    require('./assets/white-listing/banner-get-more-likes-small-mal-white-listing.webp'),
  bannerModerationInProgressWhiteListing: () =>
    require('./assets/white-listing/banner-moderation-in-progress-white-listing.webp'),
  // From here to the end of the section the plain forms are not pictures: `benefitPopularUsersMan`
  // is one of the animations, while this key gives a still. Code that puts one in the other's
  // place also has to change the component that shows it.
  benefitPopularUsersManWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/popular-users-man.webp'),
  benefitPopularUsersWomanWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/popular-users-woman.webp'),
  // `Other` in the key is `non-binary` in the file's name, here and for the two benefits below.
  benefitPopularUsersOtherWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/popular-users-non-binary.webp'),
  benefitLastSeenManWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/last-seen-man.webp'),
  benefitLastSeenWomanWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/last-seen-woman.webp'),
  benefitLastSeenOtherWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/last-seen-non-binary.webp'),
  // Three pictures where the animations have a single `benefitExtraLikes`, so the gender matters
  // here and not there.
  benefitExtraLikesManWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/extra-likes-man.webp'),
  benefitExtraLikesWomanWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/extra-likes-woman.webp'),
  benefitExtraLikesOtherWhiteListing: () =>
    require('./assets/white-listing/premium-benefits/extra-likes-non-binary.webp'),
  // Official channel chat
  orvelChatSpicyPhoto1: () => require('./assets/orvel-chat/spicy-photo-1.webp'),
  orvelChatSpicyPhoto2: () => require('./assets/orvel-chat/spicy-photo-2.webp'),
  orvelChatApprovedPhoto: () => require('./assets/orvel-chat/approved-photo.webp'),
  orvelChatRejectedPhoto: () => require('./assets/orvel-chat/rejected-photo.webp'),
};

/**
 * Both sources of names flow into this type: a key added to either is known to callers at once,
 * and one that is removed gives a type error where it was used. A key may also occur in
 * `animations`, as `partners` does; there it gives a promise of a document, here a picture's
 * source at once.
 */
export type ImageKey = keyof typeof files | keyof typeof startImages;

const loaders = Object.entries(files).map(([key, load]) => [
  key,
  singleton(() => densePicture(load())),
]);

/** The application's pictures. A file is loaded when its function is first called. */
export const images: Record<ImageKey, () => ImageRequireSource> = {
  ...startImages,
  ...Object.fromEntries(loaders),
};
