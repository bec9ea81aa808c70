import {
  afterUploads,
  backAlong,
  detours,
  forwardAlong,
  type QuizRoute,
  type RouteChanges,
  type RouteTable,
} from './routeTable';

// The base tables ask whether the application is white-listed; the others are for those who are not.

const MAN_INTRODUCTION: QuizRoute[] = ['AppExperienceDescriptionMan'];
const WOMAN_INTRODUCTION: QuizRoute[] = [
  'AppExperienceDescriptionWomanFirst',
  'AppExperienceDescriptionWomanSecond',
];

/** The part in which one can go back. */
const questions = (introduction: QuizRoute[]): QuizRoute[] => [
  'InviteFriends',
  'NameQuestion',
  'BirthdayQuestion',
  'GenderIdentityQuestion',
  ...introduction,
  'SexualOrientationQuestion',
  'PartnerQuestion',
  'LookingForQuestion',
  'SexualIdentityQuestion',
  'RelationshipPreferenceQuestion',
  'InterestsQuestion',
  'HeightQuestion',
  'RelationshipQuestion',
  'VerificationQuestion',
];

const photos: QuizRoute[] = ['VerificationQuestion', 'PhotoQuestion', 'AddMorePhotos'];
const manEnd: QuizRoute[] = [
  'AddMorePhotos',
  'AppExperienceDescriptionManLast',
  'AgreeAndContinue',
];
const womanEnd: QuizRoute[] = ['AddMorePhotos', 'AgreeAndContinue'];

// White-listing leaves out the partner and the preferred kind of relationship.
const shortcuts: RouteChanges = {
  SexualOrientationQuestion: 'LookingForQuestion',
  SexualIdentityQuestion: 'InterestsQuestion',
};
const shortcutsBack: RouteChanges = {
  LookingForQuestion: 'SexualOrientationQuestion',
  InterestsQuestion: 'SexualIdentityQuestion',
};

export const routingMapMan = (isWhiteListing: boolean): RouteTable => ({
  ...forwardAlong(questions(MAN_INTRODUCTION), photos, manEnd),
  ...afterUploads,
  ...(isWhiteListing && shortcuts),
});
export const routingMapWoman = (isWhiteListing: boolean): RouteTable => ({
  ...forwardAlong(questions(WOMAN_INTRODUCTION), photos, womanEnd),
  ...afterUploads,
  ...(isWhiteListing && shortcuts),
});
export const goBackRoutingMapMan = (isWhiteListing: boolean): RouteTable => ({
  ...backAlong(questions(MAN_INTRODUCTION)),
  ...(isWhiteListing && shortcutsBack),
});
export const goBackRoutingMapWoman = (isWhiteListing: boolean): RouteTable => ({
  ...backAlong(questions(WOMAN_INTRODUCTION)),
  ...(isWhiteListing && shortcutsBack),
});

/** From screens that are the member's no more, because their campaign, mode or partner has changed. */
export const returnsToTheRoad = (isWhiteListing: boolean): RouteChanges => {
  const afterOrientation = routingMapMan(isWhiteListing).SexualOrientationQuestion;
  return {
    AiBotIsHere: afterOrientation,
    AreYouReady: afterOrientation,
    LetMinglingBegin: afterOrientation,
    InvitedToBePartner: afterOrientation,
    AddNewPartner: 'LookingForQuestion',
    LocationRequestQuestion: 'SexualIdentityQuestion',
  };
};

const changed = (base: (isWhiteListing: boolean) => RouteTable, changes: RouteChanges) => () => ({
  ...base(false),
  ...changes,
});

export const routingMapManWithPartner = changed(routingMapMan, detours.withPartner);
export const routingMapWomanWithPartner = changed(routingMapWoman, detours.withPartner);
export const routingMapManInvitedToBePartner = changed(routingMapMan, detours.invited);
export const routingMapWomanInvitedToBePartner = changed(routingMapWoman, detours.invited);
export const routingMapManInvitedToBePartnerDeclined = changed(routingMapMan, detours.declined);
export const routingMapWomanInvitedToBePartnerDeclined = changed(routingMapWoman, detours.declined);

const backWithPartner: RouteChanges = {
  AddNewPartner: 'PartnerQuestion',
  LookingForQuestion: 'AddNewPartner',
};
const backWhenDeclined: RouteChanges = {InvitedToBePartner: 'SexualOrientationQuestion'};
const backWhenInvited: RouteChanges = {
  ...backWhenDeclined,
  LookingForQuestion: 'InvitedToBePartner',
};

export const goBackRoutingMapManWithPartner = changed(goBackRoutingMapMan, backWithPartner);
export const goBackRoutingMapWomanWithPartner = changed(goBackRoutingMapWoman, backWithPartner);
export const goBackRoutingMapManInvitedToBePartner = changed(goBackRoutingMapMan, backWhenInvited);
export const goBackRoutingMapWomanInvitedToBePartner = changed(
  goBackRoutingMapWoman,
  backWhenInvited,
);
export const goBackRoutingMapManInvitedToBePartnerDeclined = changed(
  goBackRoutingMapMan,
  backWhenDeclined,
);
export const goBackRoutingMapWomanInvitedToBePartnerDeclined = changed(
  goBackRoutingMapWoman,
  backWhenDeclined,
);
