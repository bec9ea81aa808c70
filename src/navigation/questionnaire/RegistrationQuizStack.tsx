/*
 * Builds the stack of questionnaire screens and chooses where it starts. The step arrives as a
 * route parameter, `firstScreen` turns it into a route that this stack has, and the navigator
 * begins there. An empty view stands in until the quiz store holds questions.
 */
import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {createStyles} from '@/core/theme';
import {useRouteParams} from '@/hooks/navigation';
import {useSelector} from '@/hooks/useSelector';
import {QuestionnaireFrame} from '@/screens/questionnaire/QuestionnaireFrame';
import {context} from '@/stores/context';
import {AppRoutes, isRouteOf, RegistrationQuizRoutes} from '../routes';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens} from '../stacks/screens';
import {defaultQuizScreenOptions} from './defaultQuizScreenOptions';
import {questionnaireScreens} from './questionnaireScreens';

const {Navigator, Screen} = createStackNavigator();

const screens = declareScreens(Screen, questionnaireScreens);

const frame = (props: ComponentProps<typeof QuestionnaireFrame>) => (
  <QuestionnaireFrame {...props} />
);

/**
 * 'BirthdayQuestion' is returned as it is, 'Chat' becomes `AreYouReady`, and an absent or unknown
 * step falls back to `NameQuestion`, so the navigator is never started on a route from elsewhere.
 */
const firstScreen = (step: string = RegistrationQuizRoutes.NameQuestion) => {
  if (isRouteOf(RegistrationQuizRoutes, step)) {
    return step;
  }
  // The chat is no question: before it the member was asked whether to begin it.
  return step === AppRoutes.Chat
    ? RegistrationQuizRoutes.AreYouReady
    : RegistrationQuizRoutes.NameQuestion;
};

/** The registration questionnaire, from the step where the member left it. */
export const RegistrationQuizStack = () => {
  const {initialRouteName} = useRouteParams<'RegistrationQuiz'>();
  const questions = useSelector(context.quiz.selectors, 'questions');
  // `useSelector` renders this again when the questions arrive, and only then is the navigator
  // mounted.
  if (questions.length === 0) {
    return <View style={styles.waiting} />;
  }
  return (
    <Navigator
      initialRouteName={firstScreen(initialRouteName)}
      screenOptions={defaultQuizScreenOptions}
      layout={frame}
    >
      {screens}
    </Navigator>
  );
};

const styles = createStyles({waiting: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
