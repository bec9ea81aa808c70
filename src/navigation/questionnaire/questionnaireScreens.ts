import {AiBotIsHereScreen} from '@/screens/questionnaire/companion/AiBotIsHereScreen';
import {AreYouReadyScreen} from '@/screens/questionnaire/companion/AreYouReadyScreen';
import {LetMinglingBeginScreen} from '@/screens/questionnaire/companion/LetMinglingBeginScreen';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {InterestsQuestion} from '@/screens/questionnaire/questions/InterestsQuestion';
import {QuestionScreenGeneric} from '@/screens/questionnaire/questions/QuestionScreenGeneric';
import type {RegistrationQuizRoutes} from '../routes';
import type {ScreenList} from '../stacks/screens';

/** A question hands its answer to `onComplete` and is replaced by the next one. */
const params = {onComplete: QuizFillingHelper.onCompleteQuestion};

// Light screens are `screen`s: the next question shows at once. Those with a camera are loaded.
export const questionnaireScreens: ScreenList<RegistrationQuizRoutes> = {
  NameQuestion: {params},
  BirthdayQuestion: {params},
  GenderIdentityQuestion: {params, screen: QuestionScreenGeneric},
  SexualOrientationQuestion: {params, screen: QuestionScreenGeneric},
  RelationshipPreferenceQuestion: {params, screen: QuestionScreenGeneric},
  SexualIdentityQuestion: {params, screen: QuestionScreenGeneric},
  PartnerQuestion: {params, screen: QuestionScreenGeneric},
  AddNewPartner: {params},
  InvitedToBePartner: {params},
  InterestsQuestion: {params, screen: InterestsQuestion},
  HeightQuestion: {params},
  LookingForQuestion: {params, screen: QuestionScreenGeneric},
  RelationshipQuestion: {params},
  VerificationQuestion: {params},
  VerificationPhotoUpload: {},
  PhotoQuestion: {params},
  PhotoUpload: {},
  AddMorePhotos: {params},
  AddCustomDesire: {},
  AgreeAndContinue: {},
  AppExperienceDescriptionMan: {params},
  AppExperienceDescriptionManLast: {params},
  AppExperienceDescriptionWomanFirst: {params},
  AppExperienceDescriptionWomanSecond: {params},
  AiBotIsHere: {params, screen: AiBotIsHereScreen},
  AreYouReady: {params, screen: AreYouReadyScreen},
  LetMinglingBegin: {params, screen: LetMinglingBeginScreen},
  LocationRequestQuestion: {params},
  InviteFriends: {params},
};
