import {
  useNavigationState,
  useNavigation as usePlatformNavigation,
  useRoute as usePlatformRoute,
  useIsFocused as useScreenIsFocused,
} from '@react-navigation/native';
import {useMemo, useState} from 'react';
import {applicationState$} from '@/core/applicationState';
import type {RouteName} from '@/navigation/routes';
import type {Navigate, Navigation, ParamsOf} from '@/navigation/types';
import {useObservable} from './useObservable';

export {useFocusEffect} from '@react-navigation/native';

/** How the component's screen navigates. `setParams` needs the screen's own route as `Name`. */
export const useNavigation = <Name extends RouteName = never>() =>
  usePlatformNavigation<Navigation<Name>>();

/** The same, for callers that use what only a stack can do. */
export const useStackNavigation = useNavigation;

export const useRoute = () => usePlatformRoute<{key: string; name: RouteName}>();

const NO_PARAMS = {};

const useAnyParams = (): object => usePlatformRoute().params ?? NO_PARAMS;

/** What the component's screen was opened with: `useRouteParams<'Chat'>()`. */
export const useRouteParams = <Name extends RouteName = never>() =>
  useAnyParams() as ParamsOf<Name>;

type NavigationActions = {
  navigate: Navigate;
  pop: () => void;
  popToTop: () => void;
  /** Closes the stack that the screen belongs to. */
  popStack: () => void;
};

type ActionOverrides = {actionOverrides?: Partial<NavigationActions>};

const closeStack = (navigation: Navigation) => {
  if (navigation.getState().index !== 0) {
    navigation.popToTop();
  }
  const first = navigation.getParent()?.getState()?.routes[0];
  if (first) {
    const {actionOverrides} = (first.params ?? {}) as ActionOverrides;
    (actionOverrides?.pop ?? navigation.pop)();
  }
};

/** Whoever opened the screen may put actions of its own in place of these. */
export const useNavigationActions = (): NavigationActions => {
  const navigation = useStackNavigation();
  const {actionOverrides}: ActionOverrides = useAnyParams();
  return useMemo(
    () => ({
      navigate: navigation.navigate,
      pop: () => navigation.pop(),
      popToTop: () => navigation.popToTop(),
      popStack: () => closeStack(navigation),
      ...actionOverrides,
    }),
    [navigation, actionOverrides],
  );
};

/** The screen is on top, and the application is in the foreground. */
export const useIsFocused = () => {
  const isOnTop = useScreenIsFocused();
  const state = useObservable(() => applicationState$, [], 'active');
  return isOnTop && state === 'active';
};

/** How often the screen got the focus since the component was mounted. */
export const useNumberOfVisits = () => {
  const isFocused = useIsFocused();
  const [seen, setSeen] = useState({isFocused, visits: isFocused ? 1 : 0});
  if (seen.isFocused !== isFocused) {
    const next = {isFocused, visits: seen.visits + (isFocused ? 1 : 0)};
    setSeen(next);
    return next.visits;
  }
  return seen.visits;
};

export const useRouteIsFirstInParent = () => {
  const {key} = useRoute();
  return useNavigationState(state => state.routes[0]?.key === key);
};
