/*
 * Runs the background task against a mocked tray and checks the badge counts it sets and that a
 * spoiled token keeps pushes from showing.
 */
import {NEVER} from 'rxjs';
import {initializePersistence} from '@/core/persistence';
import {notifications} from '@/platform/notifications';
import {PushRegistration} from '@/services/pushTokens/PushRegistration';
import {prepareContext} from '@/stores/rootContext';
import {showPushNotificationBackgroundTask as receive} from './showPushNotification';

// On any other platform the task returns before it shows anything.
jest.mock('@/platform/device', () => ({isAndroid: true, operatingSystem: () => 'android'}));
const show = jest.spyOn(notifications, 'show').mockResolvedValue();
const setBadge = jest.spyOn(notifications, 'setBadge').mockResolvedValue();

beforeAll(async () => {
  await initializePersistence();
  prepareContext();
});

test('pushes that arrive together change the count one after the other', async () => {
  const retention = {src: 'brennick', badge: '9'};
  const pushes = [{badge: '4'}, retention, retention, {title: 'Hi'}, {badge: 'many'}, {}];
  await Promise.all(pushes.map(data => receive({data})));
  // The retention pushes add one to the stored 4 and ignore their own "9", giving 5 and 6. A
  // missing or unreadable number becomes 0, and the record without fields sets nothing, so six
  // pushes make five counts.
  expect(setBadge.mock.calls.flat()).toEqual([4, 5, 6, 0, 0]);
});

test('none shows while the token may still be that of a member who has left', async () => {
  show.mockClear();
  // Subscribing sets the mark, and a removal that never answers leaves it set; a later test here
  // would find it too.
  PushRegistration.shared().guardRemoval('9', NEVER).subscribe();
  await receive({data: {title: 'Hi'}});
  expect(show).not.toHaveBeenCalled();
});
