import {
  afterUploads,
  backAlong,
  detours,
  forwardAlong,
  type QuizRoute,
  type RouteTable,
} from './routeTable';

// The same questions in two parts, with a chat with the AI companion between them.

const firstPart: QuizRoute[] = [
  'NameQuestion',
  'BirthdayQuestion',
  'GenderIdentityQuestion',
  'SexualOrientationQuestion',
  'AiBotIsHere',
];

const secondPart: QuizRoute[] = [
  'PartnerQuestion',
  'LookingForQuestion',
  'LocationRequestQuestion',
  'SexualIdentityQuestion',
  'RelationshipPreferenceQuestion',
  'InterestsQuestion',
  'HeightQuestion',
  'RelationshipQuestion',
  'VerificationQuestion',
];

export const aiBotFlowRoutingMapMan: RouteTable = {
  ...forwardAlong(
    ['InviteFriends', ...firstPart, 'AreYouReady'],
    ['LetMinglingBegin', ...secondPart, 'PhotoQuestion', 'AddMorePhotos'],
    ['AddMorePhotos', 'AppExperienceDescriptionManLast', 'AgreeAndContinue'],
  ),
  ...afterUploads,
};

export const aiBotFlowRoutingMapWoman: RouteTable = {
  ...aiBotFlowRoutingMapMan,
  AddMorePhotos: 'AgreeAndContinue',
};

export const aiBotFlowRoutingMapManWithPartner: RouteTable = {
  ...aiBotFlowRoutingMapMan,
  ...detours.withPartner,
};
export const aiBotFlowRoutingMapWomanWithPartner: RouteTable = {
  ...aiBotFlowRoutingMapWoman,
  ...detours.withPartner,
};
export const aiBotFlowRoutingMapManInvitedToBePartner: RouteTable = {
  ...aiBotFlowRoutingMapMan,
  ...detours.invited,
};
export const aiBotFlowRoutingMapWomanInvitedToBePartner: RouteTable = {
  ...aiBotFlowRoutingMapWoman,
  ...detours.invited,
};
export const aiBotFlowRoutingMapManInvitedToBePartnerDeclined: RouteTable = {
  ...aiBotFlowRoutingMapMan,
  ...detours.declined,
};
export const aiBotFlowRoutingMapWomanInvitedToBePartnerDeclined: RouteTable = {
  ...aiBotFlowRoutingMapWoman,
  ...detours.declined,
};

export const aiBotFlowGoBackRoutingMap: RouteTable = backAlong(firstPart, secondPart);
