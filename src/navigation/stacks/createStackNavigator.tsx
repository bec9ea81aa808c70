import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native';
import {createStackNavigator as createPlatformNavigator} from '@react-navigation/stack';
import type {ComponentProps} from 'react';

type State = StackNavigationState<ParamListBase>;

const returningToOpenRoutes = (action: NavigationAction) =>
  action.type === 'NAVIGATE' ? {...action, payload: {pop: true, ...action.payload}} : action;

/** `navigate` to an open route returns to it instead of opening it a second time. */
const router = <Action extends NavigationAction>(original: Router<State, Action>) => ({
  getStateForAction: (
    ...[state, action, options]: Parameters<Router<State, Action>['getStateForAction']>
  ) => original.getStateForAction(state, returningToOpenRoutes(action) as Action, options),
});

/** The stack that all groups of the application are made of. */
export const createStackNavigator = () => {
  const platform = createPlatformNavigator();
  const Navigator = (props: ComponentProps<typeof platform.Navigator>) => (
    <platform.Navigator UNSTABLE_router={router} {...props} />
  );
  return {Navigator, Screen: platform.Screen};
};
