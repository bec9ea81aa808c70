import {Subscription} from 'rxjs';
import {initializePersistence} from '@/core/persistence';
import {AppState, appState} from '@/core/state';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {handleInviteStudentDeepLink} from './handleInviteStudentDeepLink';
import {StudentInviteLinkChecker} from './StudentInviteLinkChecker';

const standIn = startStandIn();

const checker = StudentInviteLinkChecker.shared();
let session = new Subscription();

const start = () => {
  session.unsubscribe();
  session = new Subscription();
  checker.start(session);
};

/** A student who is signed in, and a link that invites them. */
const invited = async () => {
  const {server} = standIn;
  await initializePersistence();
  const inviter = server.world.member(server.control.member().id);
  const code = server.world.invites.create(inviter, 'students');
  const id = signIn(server, server.control.member({campus: ['campus:usc']}));
  appState.setState(AppState.Authorized);
  context.user.tags.actions.fetchUserCampusTags();
  handleInviteStudentDeepLink(code, inviter.id);
  const isCounted = () => server.world.invites.listOf(inviter, ['students'])[0]?.userId === id;
  return {code, isCounted};
};

/** By the member who is signed in. */
const codesSent = () =>
  standIn.server.log
    .after()
    .filter(
      ({method, path}) =>
        method === 'PUT' && path === `/benefits/${context.identity.selectors.userId}/invites`,
    );

const ended = jest.fn();
beforeAll(() => {
  context.benefits.store.bindAction(context.benefits.actions.applyStudentInviteCode, ended);
});
const applied = async () => {
  await until(() => ended.mock.calls.length);
  await new Promise(resolve => setTimeout(resolve, 50));
};

afterEach(() => {
  session.unsubscribe();
  signOut();
  ended.mockClear();
});

test('an invitation that the server failed to take is applied at the next start', async () => {
  const {code, isCounted} = await invited();
  const mend = standIn.server.rule({method: 'PUT', path: '/benefits/*/invites', status: 500});
  start();
  await applied();
  expect(await checker.readAsync()).toMatchObject({code});

  mend();
  start();
  await until(isCounted);
});

test('a code is sent once however often the state repeats, and dropped when refused', async () => {
  await invited();
  standIn.server.rule({method: 'PUT', path: '/benefits/*/invites', status: 400, times: 1});
  start();
  await until(() => checker.linkAvailable);
  appState.setState(AppState.Authorized);
  appState.setState(AppState.Authorized);
  await applied();
  expect(codesSent()).toHaveLength(1);
  expect(await checker.readAsync()).toBeFalsy();
});

test('the answer about an earlier link does not pass for a new one', async () => {
  await invited();
  start();
  await applied();

  handleInviteStudentDeepLink('unknown', '12');
  expect(checker.linkAvailable).toBeNull();
  appState.setState(AppState.Authorized);
  await until(() => checker.linkAvailable === false);
  expect(codesSent()).toHaveLength(1);
});
