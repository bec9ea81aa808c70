import {useConfig, useIsWhiteListing} from '@/hooks/member';
import {useIsCampusStudent} from '@/hooks/tags';
import {useQuestionParams} from '../flow/questions';
import type {QuizRoute} from '../flow/routeTable';
import {QuizFillingHelper, type QuizNavigation} from '../QuizFillingHelper';
import {HeaderBar, SkipButton} from './HeaderBar';
import {progressForRoute} from './progress';

export type QuizHeaderProps = {
  /** The question that shows. */
  route: QuizRoute;
  /** The questionnaire's own stack. */
  navigation: QuizNavigation;
};

const HIDDEN: QuizRoute[] = [
  'AddCustomDesire',
  'AgreeAndContinue',
  'VerificationPhotoUpload',
  'PhotoUpload',
  'AppExperienceDescriptionManLast',
];
const WITHOUT_BACK: QuizRoute[] = ['PhotoQuestion', 'AddMorePhotos', 'InviteFriends'];
const WITH_SKIP: QuizRoute[] = ['AddNewPartner', 'AddMorePhotos', 'InviteFriends'];

/** Says how far the member has come, and leads back or on without an answer. */
export const QuizHeader = ({route, navigation}: QuizHeaderProps) => {
  const isWhiteListing = useIsWhiteListing();
  const {inviteFriendsScreenEnabled} = useConfig();
  const isCampusStudent = useIsCampusStudent();
  const {canSkip} = useQuestionParams(route);
  if (HIDDEN.includes(route)) {
    return null;
  }
  // Before the name only students find another step.
  const isStart = route === 'NameQuestion' && !(isCampusStudent && inviteFriendsScreenEnabled);
  const goBack = () => QuizFillingHelper.onGoBack(navigation, route);
  const skip = () => {
    QuizFillingHelper.trackQuizRouteSkip(route, isWhiteListing);
    const isWithoutEvent = route === 'AddNewPartner';
    QuizFillingHelper.onCompleteQuestion(navigation, route, undefined, isWithoutEvent);
  };
  return (
    <HeaderBar
      label={progressForRoute(route, isWhiteListing)}
      onBack={isStart || WITHOUT_BACK.includes(route) ? undefined : goBack}
    >
      {(canSkip || WITH_SKIP.includes(route)) && <SkipButton onPress={skip} />}
    </HeaderBar>
  );
};
