import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native';
import {createStackNavigator as createPlatformNavigator} from '@react-navigation/stack';
import {type ComponentProps, useEffect} from 'react';
import {screenTransitions} from '@/platform/screenTransitions';
import {NavigationService} from '../NavigationService';

type State = StackNavigationState<ParamListBase>;

/** `pop` may be there without a value. */
const returningToOpenRoutes = (action: NavigationAction) => {
  const payload: {pop?: boolean} = action.payload ?? {};
  return action.type === 'NAVIGATE'
    ? {...action, payload: {...payload, pop: payload.pop ?? true}}
    : action;
};

/** `navigate` to an open route returns to it instead of opening it a second time. */
const router = <Action extends NavigationAction>(original: Router<State, Action>) => ({
  getStateForAction: (
    ...[state, action, options]: Parameters<Router<State, Action>['getStateForAction']>
  ) => original.getStateForAction(state, returningToOpenRoutes(action) as Action, options),
});

type NavigatorProps = ComponentProps<ReturnType<typeof createPlatformNavigator>['Navigator']>;

const common = {
  ...screenTransitions,
  /** In browsers a card grows with its content otherwise, and what stands at its bottom is lost. */
  cardStyle: {flex: 1},
};

const withCommon = (options: NavigatorProps['screenOptions']): typeof options =>
  typeof options === 'function'
    ? (screen: Parameters<typeof options>[0]) => ({...common, ...options(screen)})
    : {...common, ...options};

/** The stack that all groups of the application are made of. */
export const createStackNavigator = () => {
  const platform = createPlatformNavigator();
  const Navigator = ({screenOptions, ...props}: NavigatorProps) => {
    useEffect(() => NavigationService.onNavigatorMounted(), []);
    return (
      <platform.Navigator
        UNSTABLE_router={router}
        screenOptions={withCommon(screenOptions)}
        {...props}
      />
    );
  };
  return {Navigator, Screen: platform.Screen};
};
