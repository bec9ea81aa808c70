import {NavigationService} from '@/navigation/NavigationService';
import {RootRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {aiBotFlowGoBackRoutingMap} from '../flow/aiBotFlowRoutingTables';
import type {QuizRoute} from '../flow/routeTable';
import {QuizFillingHelper} from '../QuizFillingHelper';
import {HeaderBar, HeaderIcon, SkipButton} from './HeaderBar';
import {aiBotFlowProgressForRoute} from './progress';
import type {QuizHeaderProps} from './QuizHeader';

const HIDDEN: QuizRoute[] = [
  'AgreeAndContinue',
  'VerificationPhotoUpload',
  'PhotoUpload',
  'AppExperienceDescriptionManLast',
];

/** The second part can be left for the application, and gone on with later. */
const WITH_CLOSE: QuizRoute[] = [
  'LetMinglingBegin',
  'PartnerQuestion',
  'AddNewPartner',
  'InvitedToBePartner',
  'LookingForQuestion',
  'LocationRequestQuestion',
  'SexualIdentityQuestion',
  'RelationshipPreferenceQuestion',
  'InterestsQuestion',
  'HeightQuestion',
  'RelationshipQuestion',
  'VerificationQuestion',
];

/** Who has nobody to invite must be able to go on. */
const WITH_SKIP: QuizRoute[] = ['AddMorePhotos', 'InviteFriends', 'AddNewPartner'];

const returnToApplication = () => NavigationService.navigate(RootRoutes.App);

/** The header of members who came for the AI companion. */
export const AiBotFlowQuizHeader = ({route, navigation}: QuizHeaderProps) => {
  if (HIDDEN.includes(route)) {
    return null;
  }
  const canClose = WITH_CLOSE.includes(route);
  const canGoBack = !canClose && Boolean(aiBotFlowGoBackRoutingMap[route]);
  const goBack = () => QuizFillingHelper.onGoBack(navigation, route);
  const skip = () =>
    QuizFillingHelper.onCompleteQuestion(navigation, route, undefined, route === 'AddNewPartner');
  return (
    <HeaderBar label={aiBotFlowProgressForRoute(route)} onBack={canGoBack ? goBack : undefined}>
      {WITH_SKIP.includes(route) && <SkipButton onPress={skip} />}
      {canClose && (
        <HeaderIcon
          image={images.closeIconBlack()}
          label={strings.close}
          onPress={returnToApplication}
        />
      )}
    </HeaderBar>
  );
};
