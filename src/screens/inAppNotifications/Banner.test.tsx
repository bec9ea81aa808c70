/*
 * Follows banners from a realtime event to an empty notification store, on fake timers. The host
 * draws what the store of member 9 holds; `write` and `goTo` push messages and route changes in,
 * and `held` reads the store back. Before each test the member is signed in, a new session
 * subscription is started and the route is set to Feed.
 */
import {act, render, screen} from '@testing-library/react-native';
import {Subscription} from 'rxjs';
import {api} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {clientConfig} from '@/core/config';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import type {RouteName} from '@/navigation/routes';
import {notificationsOf} from '@/services/inAppNotifications/LocalNotificationsModel';
import {NavigationStateBasedNotificationsDismisser} from '@/services/inAppNotifications/NavigationStateBasedNotificationsDismisser';
import {NotificationsProvider} from '@/services/inAppNotifications/NotificationsProvider';
import {showCopiedInApp} from '@/services/inAppNotifications/showCopiedInApp';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {Banner} from './Banner';

jest.mock('@/analytics/Redevu');

/**
 * `banner` is the key, so a new value mounts a new Banner with fresh state instead of reusing the
 * old one.
 */
const Host = () => {
  const {store, actions} = notificationsOf('9');
  const {notification, banner} = useStore(store);
  return (
    <>
      <NotificationsProvider />
      {notification && <Banner key={banner} entry={notification} onDismiss={actions.dismiss} />}
    </>
  );
};

/**
 * The async variant also lets promise callbacks run between timers, and `act` applies the React
 * updates they cause.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const goTo = (name: RouteName) =>
  act(() => NavigationService.onNavigationStateChange({index: 0, routes: [{name}]}));
/**
 * `fields` is spread last, so a test can override the defaults, as `{sender: 9}` does.
 */
const write = (text: string, fields = {}) =>
  act(() =>
    realtimeEvents.emit(WsEventType.Message, {
      sender: '7',
      recipient: '9',
      status: 1,
      text,
      ...fields,
    }),
  );
const shows = (text: string) => screen.queryByText(text) !== null;
const held = () => notificationsOf('9').store.getState().notification;

let session: Subscription;

beforeAll(() => prepareContext());
beforeEach(() => {
  // Comes first so that timers set while starting and rendering are faked too.
  jest.useFakeTimers();
  // No profile ever arrives.
  jest.spyOn(api, 'user').mockReturnValue({get: () => new Promise(() => {})} as never);
  context.config.actions.set(clientConfig);
  context.identity.actions.actualize({id: '9', token: 'token'});
  session = new Subscription();
  NavigationStateBasedNotificationsDismisser.shared('9').start(session);
  render(<Host />);
  goTo('Feed');
});
afterEach(() => {
  // The last test has already unsubscribed by now; a second call on a closed subscription does
  // nothing.
  act(() => session.unsubscribe());
  jest.useRealTimers();
});

test('a message stays for seven seconds, and one that comes meanwhile is dropped', async () => {
  // 'Two' arrives at 6900 ms, while 'One' still holds the place. The next 100 ms complete the
  // seven seconds, and 250 ms more leave room for the way out.
  write('One');
  await pass(6900);
  write('Two');
  expect([shows('One'), shows('Two')]).toEqual([true, false]);
  await pass(100);
  await pass(250);
  expect(held()).toBeNull();
});

test('own and unpaid messages, super likes and messages over a chat raise nothing', () => {
  // The sender is the number 9 here while the member's id is the string '9', so own messages must
  // be recognised across both types.
  write('Mine', {sender: 9});
  write('Unpaid', {status: 2});
  act(() =>
    realtimeEvents.emit(WsEventType.UserEventsAdded, {type: 'super.like.user', 'user-id': '7'}),
  );
  goTo('Chat');
  write('In a chat');
  goTo('Feed');
  act(() => context.config.actions.setFeature('chats-enabled', false));
  write('Chats are off');
  expect(held()).toBeNull();
});

test.each([1000, 7000])(
  '"Copied!" replaces a banner after %d ms and has its own time',
  async time => {
    write('One');
    await pass(time);
    await pass(100);
    act(showCopiedInApp);
    await pass(600);
    // This repeat comes 600 ms after the first call, yet the banner is gone 300 ms later: a repeat
    // does not start the display time anew.
    act(showCopiedInApp);
    expect([shows('One'), shows('Copied!')]).toEqual([false, true]);
    await pass(50);
    await pass(250);
    expect(held()).toBeNull();
  },
);

test('a banner that never gets ready makes way after ten seconds', async () => {
  // This content waits for a name that never arrives, so the banner stays hidden but keeps its
  // place until 10000 ms.
  act(() =>
    realtimeEvents.emit(WsEventType.TaskNotificationsOnlineUserSend, {'online-user-id': '7'}),
  );
  await pass(9000);
  write('Too early');
  expect(screen.queryByTestId('banner')).toBeNull();
  await pass(1000);
  write('In time');
  expect(shows('In time')).toBe(true);
});

test('leaving the tabs or signing out ends a banner, and its timer with it', async () => {
  write('One');
  await pass(5000);
  goTo('Likes');
  expect(shows('One')).toBe(true);
  goTo('Chat');
  expect(held()).toBeNull();

  goTo('Feed');
  write('Two');
  // 'One' began 5000 ms before 'Two'. Had its timer survived, it would have fired 2000 ms into
  // 'Two', well before the check at 5500 ms.
  await pass(5000);
  await pass(500);
  expect(shows('Two')).toBe(true);
  act(() => {
    context.identity.actions.signOut();
    session.unsubscribe();
  });
  expect(held()).toBeNull();
});
