/*
 * Nests two stacks for signed-out members: the outer one presents the update screen and the terms
 * as modals, and its first screen is a zone with the sign-in cards. The parameters of `Auth` are
 * handed to `AuthZone` as initial ones, and there `initialRouteName` picks the card to begin with.
 */
import {useRouteParams} from '@/hooks/navigation';
import {appUpdatingEntry} from '@/screens/updating/entry';
import {WebContentScreen} from '@/screens/webContent/WebContentScreen';
import {AuthRoutes} from '../routes';
import {createCompatibilityStackNavigator} from '../stacks/createCompatibilityStackNavigator';
import {signInScreens} from './signInScreens';

const Zone = createCompatibilityStackNavigator();
const Modals = createCompatibilityStackNavigator();

const zoneScreens = Zone.screens(signInScreens);
const modalScreens = [
  Modals.screens({[AuthRoutes.AppUpdating]: appUpdatingEntry}),
  Modals.legacyScreen(AuthRoutes.Terms, WebContentScreen),
];

const SignInZone = () => {
  // Without a name the stack begins with the first screen declared in it.
  const {initialRouteName} = useRouteParams<'AuthZone'>();
  return (
    <Zone.Navigator initialRouteName={initialRouteName} screenOptions={{headerShown: false}}>
      {zoneScreens}
    </Zone.Navigator>
  );
};

/** The screens of a signed-out member, and what opens above them. */
export const AuthStack = () => {
  const params = useRouteParams<'Auth'>();
  return (
    <Modals.Navigator screenOptions={{presentation: 'modal'}}>
      <Modals.Screen
        name={AuthRoutes.AuthZone}
        component={SignInZone}
        initialParams={params}
        options={{headerShown: false}}
      />
      {modalScreens}
    </Modals.Navigator>
  );
};
AuthStack.displayName = 'routing.routers.auth-stack';
