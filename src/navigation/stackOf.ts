import type {RouteName} from './routes';

/** The part of a navigation state that says where the member is. */
export type NavigationState = {
  type?: string;
  key?: string;
  index?: number;
  /** What the navigator declares; absent until it is mounted. */
  routeNames?: readonly string[];
  routes: readonly StackedRoute[];
};

export type StackedRoute = {name: string; key?: string; params?: object; state?: NavigationState};

const focusedIndex = ({index, routes}: NavigationState) => index ?? routes.length - 1;

/**
 * Every open route, the root first and the focused one last: in a stack those below the top as
 * well, of tabs only the one that shows.
 */
export const openRoutes = (state: NavigationState | undefined): StackedRoute[] => {
  if (!state) {
    return [];
  }
  const index = focusedIndex(state);
  return state.routes
    .slice(state.type === 'tab' ? index : 0, index + 1)
    .flatMap(route => [route, ...openRoutes(route.state)]);
};

export const stackOf = (state: NavigationState | undefined) =>
  openRoutes(state).map(({name}) => name as RouteName);

/** The navigators from the root to the focused one. */
const focusedPath = (state: NavigationState | undefined): NavigationState[] =>
  state ? [state, ...focusedPath(state.routes[focusedIndex(state)]?.state)] : [];

const everyNavigator = (state: NavigationState | undefined): NavigationState[] =>
  state ? [state, ...state.routes.flatMap(route => everyNavigator(route.state))] : [];

/** The mounted navigator that declares the route; of several the one nearest to the member. */
export const navigatorOf = (state: NavigationState | undefined, name: string) => {
  const declares = ({routeNames}: NavigationState) => routeNames?.includes(name);
  return focusedPath(state).findLast(declares) ?? everyNavigator(state).find(declares);
};

/** The focused navigator that has something to close. */
export const closableStack = (state: NavigationState | undefined) =>
  focusedPath(state).findLast(({type, index = 0}) => type === 'stack' && index > 0);
