import AsyncStorage from '@react-native-async-storage/async-storage';
import {lastValueFrom, Subscription} from 'rxjs';
import {api} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {staticConfig} from '@/core/config';
import {
  initializePersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {CredentialsSaver} from '@/services/credentials/CredentialsSaver';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {PushNotificationsToken} from '@/services/pushTokens/PushNotificationsToken';
import {context} from '@/stores/context';
import {startStandIn, until} from '../../../test/standIn';
import {SessionService} from './SessionService';
import {sessionEnd} from './sessionEnd';

jest.mock('@/platform/deviceId', () => ({deviceId: async () => 'device-1'}));
jest.mock('@/components/alerts', () => ({showSomethingWentWrongAlert: jest.fn()}));

const standIn = startStandIn();
const session = SessionService.shared();
const services = new Subscription();
const storedToken = () => lastValueFrom(CredentialsStorage.shared().getToken());

// The session is given the real sessionEnd, so the tests run its whole path: removing the push
// address, deleting the account and clearing the device.
beforeAll(async () => {
  await initializePersistence();
  session.endWith(sessionEnd);
  context.config.actions.set(staticConfig.config);
  context.config.actions.setFeature('external-token-storage-enabled', true);
  // This token comes back in removalOfAddress as "phone-1@ios".
  PushNotificationsToken.shared().set('push', 'phone-1');
  CredentialsSaver.shared().start(services);
});
afterAll(() => services.unsubscribe());

/**
 * Returns only when identity, tags and the stored token have all settled, so that nothing of the
 * sign-in overlaps with what a test does next.
 */
const signInAsNewMember = async () => {
  const {token, id} = standIn.server.control.member();
  await new Promise(resolve => context.identity.actions.auth(token, resolve));
  await new Promise(resolve => context.user.tags.actions.fetchUserTags({reload: true}, resolve));
  await until(async () => (await storedToken()) === token);
  // Cleared last: requests of the sign-in would otherwise show up in the exact lists that the
  // tests compare.
  standIn.server.log.clear();
  return id;
};

/**
 * Statuses are left out, so toEqual compares the order, the number and the content of the
 * requests.
 */
const requests = () =>
  standIn.server.log.after().map(({method, path, body}) => [method, path, body]);

const removalOfAddress = (id: string) => [
  'DELETE',
  `/notifications/addresses/${id}`,
  {address: 'phone-1@ios', channel: 'cloudmessages'},
];
/**
 * The last part of the path is the mocked device id. The slow-server test takes the path alone, as
 * element 1.
 */
const clearingOfToken = ['PATCH', '/objects/token/device-1', {token: null}];

test('a sign-out ends on the server as well', async () => {
  const id = await signInAsNewMember();
  // One value that has to go with the member and, below, an advertising tag that has to outlive
  // the sign-out.
  await AsyncStorage.setItem('offers.personal-offer-screen-displayed', 'true');
  const advertising = Persistence.shared(PersistenceScopes.Advertising);
  await advertising.storeAsync(PersistenceKeys.AdvertisingTag, 'white.listing.disabled');
  await lastValueFrom(session.logout());
  // The address goes first because logout awaits removePushAddresses before logoutPipe clears the
  // token.
  expect(requests()).toEqual([removalOfAddress(id), clearingOfToken]);
  expect(context.identity.store.getState()).toEqual({});
  expect(api.authHeaders.authorization).toBeUndefined();
  expect(await storedToken()).toBeNull();
  expect(await AsyncStorage.getItem('offers.personal-offer-screen-displayed')).toBeNull();
  expect(await AsyncStorage.getItem('session.uuid')).toContain(session.uuid);
  const tag = await advertising.loadAsync(PersistenceKeys.AdvertisingTag);
  expect(tag).toBe('white.listing.disabled');
});

test('an account that the server keeps stays signed in', async () => {
  const id = await signInAsNewMember();
  // A 500 is neither 401 nor 404, so deleteAndLogout keeps the session, resets the manual-delete
  // flag and restores the push address.
  const recover = standIn.server.rule({method: 'DELETE', path: '/users/*', status: 500});
  await lastValueFrom(session.deleteAndLogout());
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect(context.identity.selectors.userId).toBe(id);
  expect(await storedToken()).not.toBeNull();
  expect(session.isManualDeleteRequested).toBe(false);
  // The restoring is not awaited by deleteAndLogout, so the address has to be polled for.
  await until(() => standIn.server.world.member(id).pushAddresses.length === 1);

  recover();
  standIn.server.log.clear();
  const deletion = lastValueFrom(session.deleteAndLogout());
  // The event arrives while the deletion is still running. The exact list below shows that it adds
  // no second sign-out.
  realtimeEvents.emit(WsEventType.UserSuspended, {});
  await deletion;
  expect(requests()).toEqual([
    removalOfAddress(id),
    ['DELETE', `/users/${id}`, undefined],
    clearingOfToken,
  ]);
  expect(context.identity.selectors.userId).toBeUndefined();
  expect(standIn.server.world.members.has(id)).toBe(false);
});

const deleteAccount = async () => {
  // Calls add up across presses, so the count is reset to cover this one alone.
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  await lastValueFrom(session.deleteAndLogout());
  return {
    isSignedIn: context.identity.selectors.userId !== undefined,
    alerts: jest.mocked(showSomethingWentWrongAlert).mock.calls.length,
  };
};

test('an account whose deletion was answered by nobody is gone at the next press', async () => {
  const id = await signInAsNewMember();
  // The server deletes the account but its answer is lost, so the first press alerts and keeps the
  // member signed in. At the second press a 404 would count as deleted by itself, a 401 only
  // because mayBeDeleted was kept from the first.
  standIn.server.rule({method: 'DELETE', path: '/users/*', breakAfter: 1, times: 1});
  expect(await deleteAccount()).toEqual({isSignedIn: true, alerts: 1});
  expect(standIn.server.world.members.has(id)).toBe(false);
  expect(await deleteAccount()).toEqual({isSignedIn: false, alerts: 0});
  expect(await storedToken()).toBeNull();
});

test('a session that had ended before says that the account may still be there', async () => {
  await signInAsNewMember();
  // With no lost answer before it, a 401 ends the session without proving the deletion: logoutPipe
  // runs, and the alert is shown as well.
  const recover = standIn.server.rule({method: 'DELETE', path: '/users/*', status: 401});
  expect(await deleteAccount()).toEqual({isSignedIn: false, alerts: 1});
  recover();
});

test('a slow sign-out does not end the session of the next member', async () => {
  await signInAsNewMember();
  standIn.server.rule({method: 'DELETE', path: '/notifications/**', delayMs: 300, times: 1});
  // Not awaited, so the next member signs in during the 300 ms that the removal of the address
  // takes. Then isStillOf compares the old id with the new api.userId, and logoutPipe returns
  // without clearing anything.
  const slow = lastValueFrom(session.logout());
  const next = await signInAsNewMember();
  // The checks mean something only after the old sign-out has run to its end.
  await slow;
  expect(context.identity.selectors.userId).toBe(next);
  expect(await storedToken()).not.toBeNull();
});

// With each answer 3 seconds late, the test needs more than Jest's default limit of 5 seconds.
test('a slow server holds a sign-out for a moment only, and its copy is not used again', async () => {
  await signInAsNewMember();
  standIn.server.rule({path: '**', delayMs: 3000});
  await lastValueFrom(session.logout());
  expect(standIn.server.log.after().at(-1)).toMatchObject({path: clearingOfToken[1]});
  // No status yet: the sign-out finished while the clearing of the token was still unanswered.
  expect(standIn.server.log.after().at(-1)?.status).toBeFalsy();
  expect(context.identity.selectors.userId).toBeUndefined();
  expect(await storedToken()).toBeNull();
  // The mark stays on the device while the clearing is pending and disappears later, without
  // another call from the test.
  const mark = () => AsyncStorage.getItem('keychain.user-token-clearing-pending');
  expect(await mark()).toBe('true');
  await until(async () => (await mark()) === null);
}, 20_000);
