import type {RouteProp} from '@react-navigation/native';
import type {RegistrationQuizRoutes} from '../routes';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens} from '../stacks/screens';
import {questionnaireScreens} from './questionnaireScreens';

type StartParams = {initialRouteName?: RegistrationQuizRoutes};

const {Navigator, Screen} = createStackNavigator();

const screens = declareScreens(Screen, questionnaireScreens);

/** The registration questionnaire, from the step where the member left it. */
export const RegistrationQuizStack = ({
  route,
}: {
  route: RouteProp<Record<string, StartParams | undefined>>;
}) => (
  <Navigator initialRouteName={route.params?.initialRouteName} screenOptions={{headerShown: false}}>
    {screens}
  </Navigator>
);
