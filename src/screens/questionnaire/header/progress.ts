import type {QuizRoute} from '../flow/routeTable';

/** Routes by the place that the header names; an upload belongs to its question. */
type Places = Partial<Record<QuizRoute, number>>;

const usual: Places = {
  NameQuestion: 1,
  BirthdayQuestion: 2,
  GenderIdentityQuestion: 3,
  SexualOrientationQuestion: 4,
  PartnerQuestion: 5,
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
};

const whiteListing: Places = {
  NameQuestion: 1,
  BirthdayQuestion: 2,
  GenderIdentityQuestion: 3,
  SexualOrientationQuestion: 4,
  LookingForQuestion: 5,
  SexualIdentityQuestion: 6,
  InterestsQuestion: 7,
  HeightQuestion: 8,
  RelationshipQuestion: 9,
  VerificationQuestion: 10,
  VerificationPhotoUpload: 10,
  PhotoQuestion: 11,
  PhotoUpload: 11,
};

const aiBotFlowFirstPart: Places = {
  NameQuestion: 1,
  BirthdayQuestion: 2,
  GenderIdentityQuestion: 3,
  SexualOrientationQuestion: 4,
};

const aiBotFlowSecondPart: Places = {
  PartnerQuestion: 1,
  LookingForQuestion: 2,
  LocationRequestQuestion: 3,
  SexualIdentityQuestion: 4,
  RelationshipPreferenceQuestion: 5,
  InterestsQuestion: 6,
  HeightQuestion: 7,
  RelationshipQuestion: 8,
  VerificationQuestion: 9,
  VerificationPhotoUpload: 9,
  PhotoQuestion: 10,
  PhotoUpload: 10,
};

const label = (places: Places, total: number, route: QuizRoute) => {
  const place = places[route];
  return place ? `${place} of ${total}` : '';
};

/** Such as "3 of 14"; empty on screens that count for nothing. */
export const progressForRoute = (route: QuizRoute, isWhiteListing: boolean) =>
  isWhiteListing ? label(whiteListing, 12, route) : label(usual, 14, route);

/** The AI companion's two parts are counted apart. */
export const aiBotFlowProgressForRoute = (route: QuizRoute) =>
  label(aiBotFlowFirstPart, 4, route) || label(aiBotFlowSecondPart, 11, route);
