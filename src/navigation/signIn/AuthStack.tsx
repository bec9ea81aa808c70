import type {RouteProp} from '@react-navigation/native';
import {AuthRoutes} from '../routes';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens} from '../stacks/screens';
import {signInScreens} from './signInScreens';

type StartParams = {initialRouteName?: AuthRoutes};
type StartRoute = {route: RouteProp<Record<string, StartParams | undefined>>};

const Zone = createStackNavigator();
const Modals = createStackNavigator();

const zoneScreens = declareScreens(Zone.Screen, signInScreens);
const modalScreens = declareScreens(Modals.Screen, {[AuthRoutes.AppUpdating]: {}, Terms: {}});

const SignInZone = ({route}: StartRoute) => (
  <Zone.Navigator
    initialRouteName={route.params?.initialRouteName}
    screenOptions={{headerShown: false}}
  >
    {zoneScreens}
  </Zone.Navigator>
);

/** The screens of a signed-out member, and what opens above them. */
export const AuthStack = ({route}: StartRoute) => (
  <Modals.Navigator screenOptions={{presentation: 'modal'}}>
    <Modals.Screen
      name={AuthRoutes.AuthZone}
      component={SignInZone}
      initialParams={route.params}
      options={{headerShown: false}}
    />
    {modalScreens}
  </Modals.Navigator>
);
AuthStack.displayName = 'routing.routers.auth-stack';
