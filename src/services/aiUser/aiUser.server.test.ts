import {Subscription} from 'rxjs';
import type {ServerPreferences} from '@/api/records';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';
import {AIUserAvailabilityService} from './AIUserAvailabilityService';

const standIn = startStandIn();
const gate = AIUserAvailabilityService.shared();
const loadPreferences = () => completed(done => context.user.preferences.actions.get(done));
let subscription = new Subscription();

const enter = (identity: string, orientation: string) => {
  const preferences = {'gender-identity': identity, 'sexual-orientation': orientation};
  signIn(
    standIn.server,
    standIn.server.control.member({preferences} as {preferences: ServerPreferences}),
  );
};

const changes = () =>
  standIn.server.log
    .after()
    .filter(({method}) => method !== 'GET')
    .map(({path}) => (path.endsWith('/ai/available') ? 'available' : 'off'));

/** A start of the application up to the open gate; gives what was asked of the server. */
const start = async () => {
  subscription.unsubscribe();
  subscription = new Subscription();
  gate.setCouldMakeSearchRequest(false);
  context.user.preferences.actions.reset();
  context.user.tags.actions.reset();
  standIn.server.log.clear();
  WaitingListHandlerService.shared().setNotificationState(NotificationState.NoNeedToNotify);
  gate.start(subscription);
  await loadPreferences();
  await until(() => gate.couldMakeSearchRequest);
  return changes();
};

afterAll(() => subscription.unsubscribe());

test.each([
  ['woman', 'straight', ['off', 'available']],
  ['man', 'gay-lesbian', ['off', 'available']],
  ['man', 'straight', ['available']],
  ['non-binary', 'straight', ['available']],
])('for a %s who is %s it asks once: %j', async (identity, orientation, asked) => {
  enter(identity, orientation);
  expect(await start()).toEqual(asked);
  expect(context.user.tags.selectors.tags).toContain('ai.available');
  expect(await start()).toEqual([]);
});

test('a failed request is repeated at the next start, which switches nothing off again', async () => {
  enter('woman', 'straight');
  standIn.server.rule({path: '/dialogs/messages/*/ai/available', status: 500, times: 1});
  expect(await start()).toEqual(['off', 'available']);
  expect(await start()).toEqual(['available']);
  expect(await start()).toEqual([]);
});

test('preferences that fail to load open the gate; the request follows their answer', async () => {
  enter('man', 'straight');
  standIn.server.rule({path: '/orvel/users/*/preferences', status: 500, times: 1});
  expect(await start()).toEqual([]);
  await loadPreferences();
  await until(() => changes().includes('available'));
});
