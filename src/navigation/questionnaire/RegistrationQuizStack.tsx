import type {RouteProp} from '@react-navigation/native';
import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {createStyles} from '@/core/theme';
import {useSelector} from '@/hooks/useSelector';
import {QuestionnaireFrame} from '@/screens/questionnaire/QuestionnaireFrame';
import {context} from '@/stores/context';
import {AppRoutes, RegistrationQuizRoutes} from '../routes';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens} from '../stacks/screens';
import {defaultQuizScreenOptions} from './defaultQuizScreenOptions';
import {questionnaireScreens} from './questionnaireScreens';

type StartParams = {initialRouteName?: string};

const {Navigator, Screen} = createStackNavigator();

const screens = declareScreens(Screen, questionnaireScreens);

const frame = (props: ComponentProps<typeof QuestionnaireFrame>) => (
  <QuestionnaireFrame {...props} />
);

const firstScreen = (step: string = RegistrationQuizRoutes.NameQuestion) => {
  if (step in RegistrationQuizRoutes) {
    return step;
  }
  // The chat is no question: before it the member was asked whether to begin it.
  return step === AppRoutes.Chat
    ? RegistrationQuizRoutes.AreYouReady
    : RegistrationQuizRoutes.NameQuestion;
};

/** The registration questionnaire, from the step where the member left it. */
export const RegistrationQuizStack = ({
  route,
}: {
  route: RouteProp<Record<string, StartParams | undefined>>;
}) => {
  const questions = useSelector(context.quiz.selectors, 'questions');
  if (questions.length === 0) {
    return <View style={styles.waiting} />;
  }
  return (
    <Navigator
      initialRouteName={firstScreen(route.params?.initialRouteName)}
      screenOptions={defaultQuizScreenOptions}
      layout={frame}
    >
      {screens}
    </Navigator>
  );
};

const styles = createStyles({waiting: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
