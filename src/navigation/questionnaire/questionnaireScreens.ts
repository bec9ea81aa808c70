/*
 * Ties the questionnaire's routes to their screens, parameters and options, as the list from which
 * `RegistrationQuizStack` declares its stack. Questions share one `params` object, so each of them
 * reports its answer through the same `onComplete`; the upload sheets, the custom desire sheet and
 * `AgreeAndContinue` go without it. `QuestionScreenGeneric` serves several routes with identical
 * parameters, so nothing in this list but the route name tells those questions apart. `opens`
 * names routes that a screen leads to, and these may belong to another navigator:
 * `CameraRequestModal` and `App` are declared by the root stack.
 */
import {BirthdayQuestion} from '@/screens/questionnaire/birthday/BirthdayQuestion';
import {AiBotIsHereScreen} from '@/screens/questionnaire/companion/AiBotIsHereScreen';
import {AreYouReadyScreen} from '@/screens/questionnaire/companion/AreYouReadyScreen';
import {LetMinglingBeginScreen} from '@/screens/questionnaire/companion/LetMinglingBeginScreen';
import {HeightQuestion} from '@/screens/questionnaire/height/HeightQuestion';
import {AgreeAndContinueScreen} from '@/screens/questionnaire/information/AgreeAndContinueScreen';
import {AppExperienceDescriptionMan} from '@/screens/questionnaire/information/AppExperienceDescriptionMan';
import {AppExperienceDescriptionManLast} from '@/screens/questionnaire/information/AppExperienceDescriptionManLast';
import {AppExperienceDescriptionWomanFirst} from '@/screens/questionnaire/information/AppExperienceDescriptionWomanFirst';
import {AppExperienceDescriptionWomanSecond} from '@/screens/questionnaire/information/AppExperienceDescriptionWomanSecond';
import {InviteFriends} from '@/screens/questionnaire/inviteFriends/InviteFriends';
import {LocationRequestQuestion} from '@/screens/questionnaire/location/LocationRequestQuestion';
import {NameQuestion} from '@/screens/questionnaire/name/NameQuestion';
import {AddNewPartnerQuizScreen} from '@/screens/questionnaire/partners/AddNewPartnerQuizScreen';
import {InvitedToBePartnerQuizScreen} from '@/screens/questionnaire/partners/InvitedToBePartnerQuizScreen';
import {AddMorePhotos} from '@/screens/questionnaire/photos/AddMorePhotos';
import {PhotoQuestion} from '@/screens/questionnaire/photos/PhotoQuestion';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {InterestsQuestion} from '@/screens/questionnaire/questions/InterestsQuestion';
import {QuestionScreenGeneric} from '@/screens/questionnaire/questions/QuestionScreenGeneric';
import {RelationshipQuestion} from '@/screens/questionnaire/relationship/RelationshipQuestion';
import {VerificationQuestion} from '@/screens/questionnaire/verification/VerificationQuestion';
import type {RegistrationQuizRoutes} from '../routes';
import {sheet} from '../stacks/optionSets';
import type {ScreenList} from '../stacks/screens';

/** A question hands its answer to `onComplete` and is replaced by the next one. */
const params = {onComplete: QuizFillingHelper.onCompleteQuestion};

// Light screens are `screen`s: the next question shows at once. Those with a camera are loaded.
export const questionnaireScreens: ScreenList<RegistrationQuizRoutes> = {
  NameQuestion: {params, screen: NameQuestion},
  BirthdayQuestion: {params, screen: BirthdayQuestion},
  GenderIdentityQuestion: {params, screen: QuestionScreenGeneric},
  SexualOrientationQuestion: {params, screen: QuestionScreenGeneric},
  RelationshipPreferenceQuestion: {params, screen: QuestionScreenGeneric},
  SexualIdentityQuestion: {params, screen: QuestionScreenGeneric},
  PartnerQuestion: {params, screen: QuestionScreenGeneric},
  AddNewPartner: {params, screen: AddNewPartnerQuizScreen},
  InvitedToBePartner: {params, screen: InvitedToBePartnerQuizScreen},
  InterestsQuestion: {params, screen: InterestsQuestion, opens: ['AddCustomDesire']},
  HeightQuestion: {params, screen: HeightQuestion},
  LookingForQuestion: {params, screen: QuestionScreenGeneric},
  RelationshipQuestion: {params, screen: RelationshipQuestion},
  VerificationQuestion: {
    params,
    screen: VerificationQuestion,
    opens: ['VerificationPhotoUpload', 'CameraRequestModal'],
  },
  VerificationPhotoUpload: {
    // The dynamic import puts off evaluating the module until `load` is first called. `load` has
    // to resolve to the component itself, hence the `then` that picks the named export out of the
    // module. `VerificationQuestion` lists this route in its `opens`, so a new name for the key
    // must be carried over there.
    load: () =>
      import('@/screens/questionnaire/verification/VerificationPhotoUpload').then(
        module => module.VerificationPhotoUpload,
      ),
    options: sheet(),
  },
  PhotoQuestion: {params, screen: PhotoQuestion, opens: ['PhotoUpload', 'CameraRequestModal']},
  PhotoUpload: {
    // Two questions share this sheet: `PhotoQuestion` and `AddMorePhotos` both name it in `opens`,
    // so a change to its options or its loading shows in both places. It gets no `onComplete` from
    // here, which leaves completing the step to the question that opened it.
    load: () =>
      import('@/screens/questionnaire/photos/PhotoUpload').then(module => module.PhotoUpload),
    options: sheet(),
  },
  AddMorePhotos: {params, screen: AddMorePhotos, opens: ['PhotoUpload', 'CameraRequestModal']},
  AddCustomDesire: {
    // Reached from `InterestsQuestion`, and a sheet beside that question rather than a step with
    // an `onComplete` of its own. The route is called `AddCustomDesire` while the component is
    // `AddCustomDesireScreen`; navigation and `opens` go by the key.
    load: () =>
      import('@/screens/questionnaire/customDesire/AddCustomDesireScreen').then(
        module => module.AddCustomDesireScreen,
      ),
    options: sheet(),
  },
  AgreeAndContinue: {screen: AgreeAndContinueScreen, opens: ['App']},
  AppExperienceDescriptionMan: {params, screen: AppExperienceDescriptionMan},
  AppExperienceDescriptionManLast: {params, screen: AppExperienceDescriptionManLast},
  AppExperienceDescriptionWomanFirst: {params, screen: AppExperienceDescriptionWomanFirst},
  AppExperienceDescriptionWomanSecond: {params, screen: AppExperienceDescriptionWomanSecond},
  AiBotIsHere: {params, screen: AiBotIsHereScreen},
  AreYouReady: {params, screen: AreYouReadyScreen},
  LetMinglingBegin: {params, screen: LetMinglingBeginScreen},
  LocationRequestQuestion: {params, screen: LocationRequestQuestion},
  InviteFriends: {params, screen: InviteFriends},
};
