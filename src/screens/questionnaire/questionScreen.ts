import type {StepAnswer} from './flow/answers';
import type {QuizRoute} from './flow/routeTable';
import type {QuizNavigation} from './QuizFillingHelper';

export type OnComplete = (
  navigation: QuizNavigation,
  route: QuizRoute,
  answer?: StepAnswer,
  skip?: boolean,
) => void;

/** What the questionnaire's stack gives to each of its screens. */
export type QuestionScreenProps = {
  navigation: QuizNavigation & {
    navigate: (route: string, params?: object) => void;
    goBack: () => void;
  };
  route: {name: QuizRoute; params?: {onComplete?: OnComplete; goBackProp?: boolean}};
};
