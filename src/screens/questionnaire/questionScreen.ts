import type {Navigate} from '@/navigation/types';
import type {StepAnswer} from './flow/answers';
import type {QuizRoute} from './flow/routeTable';
import type {QuizNavigation} from './QuizFillingHelper';

export type OnComplete = (
  navigation: QuizNavigation,
  route: QuizRoute,
  answer?: StepAnswer,
  skip?: boolean,
) => void | Promise<void>;

export type QuestionParams = {onComplete?: OnComplete; goBackProp?: boolean};

/** What the questionnaire's stack gives to each of its screens. */
export type QuestionScreenProps = {
  navigation: QuizNavigation & {
    navigate: Navigate;
    goBack: () => void;
    isFocused: () => boolean;
    getState: () => {routes: readonly {key: string}[]};
  };
  route: {key: string; name: QuizRoute; params?: QuestionParams};
};
