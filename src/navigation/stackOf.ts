/** The part of a navigation state that says where the member is. */
export type NavigationState = {
  type?: string;
  index?: number;
  routes: readonly StackedRoute[];
};

export type StackedRoute = {name: string; params?: object; state?: NavigationState};

/**
 * Every open route, the root first and the focused one last: in a stack those below the top as
 * well, of tabs only the one that shows.
 */
export const openRoutes = (state: NavigationState | undefined): StackedRoute[] => {
  if (!state) {
    return [];
  }
  const {type, routes, index = routes.length - 1} = state;
  return routes
    .slice(type === 'tab' ? index : 0, index + 1)
    .flatMap(route => [route, ...openRoutes(route.state)]);
};

export const stackOf = (state: NavigationState | undefined) =>
  openRoutes(state).map(({name}) => name);
