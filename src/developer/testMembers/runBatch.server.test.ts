import {api} from '@/api';
import {buildSettings} from '@/core/config/buildSettings';
import {showAlert} from '@/platform/dialogs';
import {context} from '@/stores/context';
import {startStandIn} from '../../../test/standIn';
import type {TestPhoto} from './createUser';
import {initState, withOneLess, withOneMore, withOtherGender} from './generatorForm';
import {runBatch} from './runBatch';

jest.mock('@/platform/dialogs', () => ({showAlert: jest.fn()}));
jest.mock('expo-clipboard', () => ({setStringAsync: async () => true}));

const standIn = startStandIn();

const uri = 'server/media/clips/evening.jpg';
const photo: TestPhoto = {
  mediaFile: {uri, name: 'photo.jpg', mediatype: 'image/*', width: 0, height: 0},
  fromCamera: false,
};
const told = () => jest.mocked(showAlert).mock.calls.at(-1)?.slice(0, 2).join(' ');

beforeEach(() => {
  buildSettings.testMemberPassword = 'for-the-test';
  standIn.server.log.clear();
});

test('addresses count on from the first, and only a single member is signed in', () => {
  const three = withOneMore(withOneMore({...initState(), userRandomIndex: 5000}));
  expect(three.emails.slice(1)).toEqual([
    'developer+fem5001@orvel.test',
    'developer+fem5002@orvel.test',
  ]);
  expect(
    [three, withOneLess(three), withOneLess(withOneLess(three))].map(form => form.autoSignIn),
  ).toEqual([false, false, true]);
  expect(withOtherGender(three).emails).toEqual([expect.stringContaining('+mal')]);
});

test('a batch goes on after a failure, and replaces an address that is refused', async () => {
  const {server} = standIn;
  server.rule({method: 'PUT', path: '/users/*/verification/photo', status: 500, times: 1});
  await runBatch(
    {...withOtherGender(initState()), emails: ['a@orvel.test', 'anna@orvel.test']},
    photo,
  );

  const email =
    /^Job done! Successfully created users: (\S+\+mal\d+@\S+)\nIssues with creation: a@orvel.test$/.exec(
      told() ?? '',
    )?.[1];
  const john = server.world.byEmail(email ?? '');
  expect(john).toMatchObject({name: 'John', gender: 'mal', height: 170});
  expect(john?.files[0]?.tags).toEqual(expect.arrayContaining(['thumbnail', 'aspectRatio:0.75']));
  expect(server.log.after().at(-1)).toMatchObject({
    path: `/users/${john?.id}/tags/waitlist`,
    body: ['approved'],
  });
  expect(api.authHeaders.authorization).toBeUndefined();
}, 20_000);

test('the demo account gets its credentials back after a failed creation', async () => {
  context.identity.actions.initDemoUser({demoUserId: '900', demoUserToken: 'demo'});
  api.setCredentials('900', 'demo');
  standIn.server.rule({method: 'PATCH', path: '/users/*', status: 500, times: 1});
  await runBatch(initState(), photo);
  expect(told()).toContain('Issues with creation');
  expect([api.userId, api.authHeaders.authorization]).toEqual(['900', 'Token token="demo"']);
});

test('without a password nothing is sent', async () => {
  buildSettings.testMemberPassword = '';
  await runBatch(initState(), photo);
  expect(told()).toContain('No password');
  expect(standIn.server.log.after()).toEqual([]);
});
