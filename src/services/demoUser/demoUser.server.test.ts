import {Subscription} from 'rxjs';
import {api} from '@/api';
import {AppState, appState} from '@/core/state/appState';
import {PushNotificationsToken} from '@/services/pushTokens/PushNotificationsToken';
import {context} from '@/stores/context';
import {startStandIn, until} from '../../../test/standIn';
import {DemoUserController} from './DemoUserController';
import {demoUserStorage} from './demoUserStorage';

const standIn = startStandIn();
const subscription = new Subscription();
const {AuthRequired, Authorized} = AppState;

const requests = () => standIn.server.log.after().map(({method, path}) => `${method} ${path}`);
const demoUserId = () => context.identity.selectors.demoUserId;

const signIn = () => {
  const {id, token} = standIn.server.control.member();
  context.identity.actions.auth(token, () => appState.setState(Authorized));
  return id;
};

afterAll(() => subscription.unsubscribe());

test('a demo account stands in while nobody is signed in', async () => {
  DemoUserController.shared().start(subscription);
  appState.setState(AuthRequired);
  expect(requests()).toEqual([]);
  PushNotificationsToken.shared().set('push', 'phone-1');
  await until(demoUserStorage.read);
  const first = String(demoUserId());
  await until(() => standIn.server.world.member(first).pushAddresses.length);
  expect(api.userId).toBe(first);

  // Another push token: the account is used again.
  PushNotificationsToken.shared().set('push', 'phone-2');
  await until(() => standIn.server.world.member(first).pushAddresses.length === 2);
  expect(demoUserId()).toBe(first);

  const member = signIn();
  await until(async () => !(await demoUserStorage.read()));
  expect(requests().slice(-2)).toEqual([
    `DELETE /notifications/addresses/${first}`,
    `DELETE /users/${first}`,
  ]);
  expect(api.userId).toBe(member);
});

test('one that is ready only after a sign-in leaves the session alone and is deleted', async () => {
  context.identity.actions.signOut();
  standIn.server.rule({path: '/demo/identity', delayMs: 200, times: 1});
  standIn.server.log.clear();
  appState.setState(AuthRequired);
  PushNotificationsToken.shared().set('push', 'phone-3');
  await until(() => requests().includes('POST /demo/identity'));
  const member = signIn();
  await until(() => requests().some(request => request.startsWith('DELETE /users/')));
  await until(() => !demoUserId());
  expect(api.userId).toBe(member);
  expect(await demoUserStorage.read()).toBeUndefined();
  expect(requests().filter(request => request === 'POST /demo/identity')).toHaveLength(1);
});

test('one is made although somebody signs in and out while the first is on its way', async () => {
  context.identity.actions.signOut();
  standIn.server.rule({path: '/demo/identity', delayMs: 200, times: 1});
  standIn.server.log.clear();
  appState.setState(AuthRequired);
  await until(() => requests().includes('POST /demo/identity'));
  const member = signIn();
  await until(() => api.userId === member && appState.state === Authorized);
  context.identity.actions.signOut();
  appState.setState(AuthRequired);
  await until(demoUserStorage.read);
  expect(api.userId).toBe(demoUserId());
});
