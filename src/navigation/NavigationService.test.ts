import {NavigationService, Navigator} from './NavigationService';
import type {NavigationState, StackedRoute} from './stackOf';

const stackWith = (...routes: StackedRoute[]): NavigationState => ({type: 'stack', routes});

const atHome = (...above: StackedRoute[]) =>
  stackWith({
    name: 'App',
    state: stackWith(
      {
        name: 'Home',
        state: {
          type: 'tab',
          index: 1,
          routes: [
            {name: 'FeedTab', state: stackWith({name: 'Feed'})},
            {name: 'LikesTab', state: stackWith({name: 'Likes'})},
            {name: 'AccountTab'},
          ],
        },
      },
      ...above,
    ),
  });

test('services see every open route and each change', () => {
  const screens: string[] = [];
  const changes: unknown[] = [];
  Navigator.shared().currentScreen.subscribe(name => screens.push(name));
  const stop = NavigationService.listen(change => changes.push(change));

  NavigationService.onNavigationStateChange(atHome());
  const paywall = {name: 'BuyPremium', params: {reason: 'like'}};
  NavigationService.onNavigationStateChange(atHome(paywall, {name: 'Terms'}));

  const home = ['App', 'Home', 'LikesTab', 'Likes'];
  expect(changes).toEqual([
    {previousStack: [], stack: home},
    {previousStack: home, stack: [...home, 'BuyPremium', 'Terms']},
  ]);
  expect(screens).toEqual(['', 'Likes', 'Terms']);
  expect(NavigationService.routeInStackWithName('BuyPremium')?.params).toEqual({reason: 'like'});
  expect(NavigationService.routeInStackWithName('Feed')).toBeUndefined();

  stop();
  NavigationService.onNavigationStateChange(atHome());
  expect(changes).toHaveLength(2);
});

test('a call waits for a navigator that has its route, the newest one of each', () => {
  const dispatch = jest.fn();
  let state: NavigationState = {
    type: 'stack',
    key: 'root',
    routeNames: ['Auth'],
    routes: [{name: 'Auth'}],
  };
  NavigationService.setNavigator({
    dispatch,
    canGoBack: () => false,
    goBack: () => {},
    getRootState: () => state,
    getCurrentRoute: () => undefined,
    addListener: () => () => {},
  });
  NavigationService.navigate('Chat', {id: '1'});
  NavigationService.navigate('Chat', {id: '2'});
  NavigationService.navigate('Filters');
  NavigationService.onNavigationStateChange(state);
  expect(dispatch).not.toHaveBeenCalled();

  state = {
    type: 'stack',
    key: 'root',
    routeNames: ['App'],
    routes: [
      {
        name: 'App',
        state: {
          type: 'stack',
          key: 'cards',
          routeNames: ['Home', 'Chat'],
          routes: [{name: 'Home'}],
        },
      },
    ],
  };
  NavigationService.onNavigationStateChange(state);
  NavigationService.onNavigationStateChange(state);
  expect(dispatch.mock.calls).toEqual([
    [{type: 'NAVIGATE', payload: {name: 'Chat', params: {id: '2'}, pop: true}, target: 'cards'}],
  ]);

  NavigationService.dropHeldCalls();
  state = {...state, routeNames: ['App', 'Filters']};
  NavigationService.onNavigationStateChange(state);
  expect(dispatch).toHaveBeenCalledTimes(1);
});
