import {RedevuEvents} from '@/analytics/RedevuEvents';
import type {AppRoutes} from '@/navigation/routes';
import type {QuizRoute} from './routeTable';

type RouteEvents = Partial<Record<QuizRoute, RedevuEvents>>;

export const routeToShowPageEvent: RouteEvents = {
  InviteFriends: RedevuEvents.RegistrationLotteryShowPage,
  NameQuestion: RedevuEvents.RegistrationNameShowpage,
  BirthdayQuestion: RedevuEvents.RegistrationBirthdateShowpage,
  GenderIdentityQuestion: RedevuEvents.RegistrationGenderShowpage,
  AppExperienceDescriptionMan: RedevuEvents.RegistrationAppExperienceDescriptionManShowpage,
  AppExperienceDescriptionWomanFirst:
    RedevuEvents.RegistrationAppExperienceDescriptionWomanFirstShowpage,
  AppExperienceDescriptionWomanSecond:
    RedevuEvents.RegistrationAppExperienceDescriptionWomanSecondShowpage,
  SexualOrientationQuestion: RedevuEvents.RegistrationOrientationShowpage,
  PartnerQuestion: RedevuEvents.RegistrationPartnerShowpage,
  AddNewPartner: RedevuEvents.RegistrationAddPartnersShowpage,
  InvitedToBePartner: RedevuEvents.RegistrationInvitedPartnersShowpage,
  LookingForQuestion: RedevuEvents.RegistrationAimWhoShowpage,
  SexualIdentityQuestion: RedevuEvents.RegistrationSexIdentityShowpage,
  RelationshipPreferenceQuestion: RedevuEvents.RegistrationRelationshipShowpage,
  InterestsQuestion: RedevuEvents.RegistrationInterestsShowpage,
  HeightQuestion: RedevuEvents.RegistrationHeightShowpage,
  RelationshipQuestion: RedevuEvents.RegistrationAimWhatShowpage,
  VerificationQuestion: RedevuEvents.RegistrationSelfieCheckShowpage,
  PhotoQuestion: RedevuEvents.RegistrationAddPhotoShowpage,
  AddMorePhotos: RedevuEvents.RegistrationMorePhotosShowpage,
  AppExperienceDescriptionManLast: RedevuEvents.RegistrationAppZoneDescriptionShowpage,
  AgreeAndContinue: RedevuEvents.RegistrationRulesShowpage,
  AiBotIsHere: RedevuEvents.RegistrationVeyaHereShowPage,
  AreYouReady: RedevuEvents.RegistrationAreYouReadyShowPage,
  LocationRequestQuestion: RedevuEvents.RegistrationLocationRequestShowPage,
};

export const routeToClickNextEvent: RouteEvents = {
  NameQuestion: RedevuEvents.RegistrationNameClickNext,
  BirthdayQuestion: RedevuEvents.RegistrationBirthdateClickNext,
  GenderIdentityQuestion: RedevuEvents.RegistrationGenderClickNext,
  AppExperienceDescriptionMan: RedevuEvents.RegistrationAppExperienceDescriptionManClickNext,
  AppExperienceDescriptionWomanFirst:
    RedevuEvents.RegistrationAppExperienceDescriptionWomanFirstClickNext,
  AppExperienceDescriptionWomanSecond:
    RedevuEvents.RegistrationAppExperienceDescriptionWomanSecondClickNext,
  SexualOrientationQuestion: RedevuEvents.RegistrationOrientationClickNext,
  PartnerQuestion: RedevuEvents.RegistrationPartnerClickNext,
  AddNewPartner: RedevuEvents.RegistrationAddPartnersClickNext,
  InvitedToBePartner: RedevuEvents.RegistrationInvitedPartnersClickNext,
  LookingForQuestion: RedevuEvents.RegistrationAimWhoClickNext,
  SexualIdentityQuestion: RedevuEvents.RegistrationSexIdentityClickNext,
  RelationshipPreferenceQuestion: RedevuEvents.RegistrationRelationshipClickNext,
  InterestsQuestion: RedevuEvents.RegistrationInterestsClickNext,
  HeightQuestion: RedevuEvents.RegistrationHeightClickNext,
  RelationshipQuestion: RedevuEvents.RegistrationAimWhatClickNext,
  VerificationQuestion: RedevuEvents.RegistrationSelfieCheckMakeClickNext,
  PhotoQuestion: RedevuEvents.MakePhotoClickNext,
  AddMorePhotos: RedevuEvents.RegistrationMorePhotosClickNext,
  AppExperienceDescriptionManLast: RedevuEvents.RegistrationAppZoneDescriptionClickNext,
  AgreeAndContinue: RedevuEvents.RegistrationRulesClickNext,
  AiBotIsHere: RedevuEvents.RegistrationVeyaHereClickNext,
  AreYouReady: RedevuEvents.RegistrationAreYouReadyClickNext,
  LetMinglingBegin: RedevuEvents.RegistrationLetMinglingBeginClickNext,
  LocationRequestQuestion: RedevuEvents.RegistrationLocationRequestClickNext,
};

export const routeToGoBackEvent: RouteEvents = {
  AddNewPartner: RedevuEvents.RegistrationAddPartnersClickBack,
  InvitedToBePartner: RedevuEvents.RegistrationInvitedPartnersClickBack,
};

export const routeToSkipEvent: RouteEvents = {
  InviteFriends: RedevuEvents.RegistrationLotteryClickSkip,
  AddNewPartner: RedevuEvents.RegistrationAddPartnersClickSkip,
  InvitedToBePartner: RedevuEvents.RegistrationInvitedPartnersClickSkip,
  AiBotIsHere: RedevuEvents.RegistrationVeyaHereClickNext,
  AreYouReady: RedevuEvents.RegistrationAreYouReadyClickNext,
  LetMinglingBegin: RedevuEvents.RegistrationLetMinglingBeginClickNext,
  LocationRequestQuestion: RedevuEvents.RegistrationLocationRequestClickNext,
};

/** The waiting list's screen that follows the questionnaire counts on. */
type StepNumbers = Record<QuizRoute | typeof AppRoutes.WaitingListStatus, number>;

// 0 is no step of its own.
export const routeToStepNumber: StepNumbers = {
  InviteFriends: 1,
  NameQuestion: 1,
  BirthdayQuestion: 2,
  GenderIdentityQuestion: 3,
  AppExperienceDescriptionMan: 3,
  AppExperienceDescriptionWomanFirst: 3,
  AppExperienceDescriptionWomanSecond: 3,
  SexualOrientationQuestion: 4,
  PartnerQuestion: 5,
  AddNewPartner: 5,
  InvitedToBePartner: 5,
  LookingForQuestion: 6,
  SexualIdentityQuestion: 7,
  RelationshipPreferenceQuestion: 8,
  InterestsQuestion: 9,
  HeightQuestion: 10,
  RelationshipQuestion: 11,
  VerificationQuestion: 12,
  VerificationPhotoUpload: 12,
  PhotoQuestion: 13,
  PhotoUpload: 13,
  AddMorePhotos: 13,
  AppExperienceDescriptionManLast: 14,
  AgreeAndContinue: 14,
  AddCustomDesire: 0,
  AiBotIsHere: 0,
  AreYouReady: 0,
  LetMinglingBegin: 0,
  LocationRequestQuestion: 0,
  WaitingListStatus: 15,
};

export const routeToStepNumberWhiteListing: StepNumbers = {
  InviteFriends: 1,
  NameQuestion: 1,
  BirthdayQuestion: 2,
  GenderIdentityQuestion: 3,
  AppExperienceDescriptionMan: 3,
  AppExperienceDescriptionWomanFirst: 3,
  AppExperienceDescriptionWomanSecond: 3,
  SexualOrientationQuestion: 4,
  PartnerQuestion: 0,
  AddNewPartner: 0,
  InvitedToBePartner: 0,
  LookingForQuestion: 5,
  SexualIdentityQuestion: 6,
  RelationshipPreferenceQuestion: 0,
  InterestsQuestion: 7,
  HeightQuestion: 8,
  RelationshipQuestion: 9,
  VerificationQuestion: 10,
  VerificationPhotoUpload: 10,
  PhotoQuestion: 11,
  PhotoUpload: 11,
  AddMorePhotos: 11,
  AppExperienceDescriptionManLast: 12,
  AgreeAndContinue: 12,
  AddCustomDesire: 0,
  AiBotIsHere: 0,
  AreYouReady: 0,
  LetMinglingBegin: 0,
  LocationRequestQuestion: 0,
  WaitingListStatus: 13,
};
