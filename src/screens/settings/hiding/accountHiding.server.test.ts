import {Subscription} from 'rxjs';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED} from '@/core/dropped';
import {finished} from '@/core/flux';
import {resetMemberValues} from '@/core/state';
import {PushNotificationsToken} from '@/services/pushTokens/PushNotificationsToken';
import {UserPushNotificationsTokenActualizer} from '@/services/pushTokens/TokenActualizer';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../../test/member';
import {startStandIn, until} from '../../../../test/standIn';
import {hideAccount, turnNotificationsOff, unhideAccount} from './accountHiding';

jest.mock('@/components/alerts');

const standIn = startStandIn();
let services: Subscription;
let id: string;

const me = () => standIn.server.world.member(id);
const hasAddress = () => me().pushAddresses.length > 0;
/** What was to be changed, without the looks at how things stand. */
const requests = () =>
  standIn.server.log
    .after()
    .filter(({method}) => method !== 'GET')
    .map(({method, path}) => `${method} ${path.replace(id, 'me')}`);
const answer = (method: string, tag: string, how: {status?: number; delayMs?: number}) =>
  standIn.server.rule({method, path: `/users/*/tags/${tag}`, times: 1, ...how});

const HIDING = [
  'PUT /users/me/tags/hidden',
  'PUT /users/me/tags/notifications.disabled',
  'DELETE /notifications/addresses/me',
];

beforeEach(async () => {
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  id = signIn(standIn.server, standIn.server.control.member());
  await finished(done => context.user.tags.actions.fetchUserTags({reload: true}, done));
  services = new Subscription();
  PushNotificationsToken.shared().set('push', 'phone-1');
  UserPushNotificationsTokenActualizer.shared().start(services);
  await until(hasAddress);
  standIn.server.log.clear();
});
afterEach(() => {
  services.unsubscribe();
  signOut();
  resetMemberValues();
});

test('hiding ends the pushes, and unhiding brings them back', async () => {
  await hideAccount();
  await until(() => !hasAddress());
  expect(requests()).toEqual(HIDING);
  await unhideAccount();
  await until(hasAddress);
  expect(me().tags).not.toContain('hidden');
});

test.each([
  {tag: 'hidden', act: hideAccount},
  {tag: 'notifications.disabled', act: turnNotificationsOff},
])('nothing follows a refusal of "$tag"', async ({tag, act}) => {
  answer('PUT', tag, {status: 500});
  await expect(act()).rejects.toMatchObject({status: 500});
  await unhideAccount();
  await until(() => requests().length === 3);
  expect(requests().slice(1)).toEqual([
    'DELETE /users/me/tags/notifications.disabled',
    'DELETE /users/me/tags/hidden',
  ]);
  expect(hasAddress()).toBe(true);
});

test('a hidden account whose pushes go on is told so', async () => {
  answer('PUT', 'notifications.disabled', {status: 500});
  await hideAccount();
  await until(() => jest.mocked(showSomethingWentWrongAlert).mock.calls.length === 1);
  expect(hasAddress()).toBe(true);
});

test('an account whose pushes cannot be brought back stays hidden, to be tried again', async () => {
  await hideAccount();
  await until(() => !hasAddress());
  answer('DELETE', 'notifications.disabled', {status: 500});
  await expect(unhideAccount()).rejects.toMatchObject({status: 500});
  expect(me().tags).toContain('hidden');
  await unhideAccount();
  await until(hasAddress);
  expect(me().tags).not.toContain('hidden');
});

test('wishes take turns and the last one wins', async () => {
  answer('PUT', 'hidden', {delayMs: 200});
  const first = hideAccount().catch(error => error);
  await until(() => requests().length === 1);
  const skipped = [unhideAccount(), hideAccount()].map(wish => wish.catch(error => error));
  await unhideAccount();
  expect(await Promise.all([first, ...skipped])).toEqual([DROPPED, DROPPED, DROPPED]);
  await until(hasAddress);
  expect(requests().slice(0, 3)).toEqual(HIDING);
  expect(me().tags).not.toContain('hidden');
});

test('a wish that waits its turn does not hide the next member', async () => {
  answer('DELETE', 'notifications.disabled', {delayMs: 200});
  const first = unhideAccount().catch(error => error);
  await until(() => requests().length === 1);
  const waiting = hideAccount().catch(error => error);
  signOut();
  resetMemberValues();
  signIn(standIn.server, standIn.server.control.member());
  expect(await Promise.all([first, waiting])).toEqual([DROPPED, DROPPED]);
  expect(requests()).not.toContainEqual(expect.stringMatching(/^PUT/));
});
