import type {RouteProp} from '@react-navigation/native';
import {appUpdatingEntry} from '@/screens/updating/entry';
import {WebContentScreen} from '@/screens/webContent/WebContentScreen';
import {AuthRoutes} from '../routes';
import {createCompatibilityStackNavigator} from '../stacks/createCompatibilityStackNavigator';
import {signInScreens} from './signInScreens';

type StartParams = {initialRouteName?: AuthRoutes};
type StartRoute = {route: RouteProp<Record<string, StartParams | undefined>>};

const Zone = createCompatibilityStackNavigator();
const Modals = createCompatibilityStackNavigator();

const zoneScreens = Zone.screens(signInScreens);
const modalScreens = [
  Modals.screens({[AuthRoutes.AppUpdating]: appUpdatingEntry}),
  Modals.legacyScreen(AuthRoutes.Terms, WebContentScreen),
];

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
