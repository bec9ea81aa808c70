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
