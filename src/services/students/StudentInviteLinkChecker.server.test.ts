import {Subscription} from 'rxjs';
import {initializePersistence} from '@/core/persistence';
import {AppState, appState} from '@/core/state';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {StudentInviteLinkChecker} from './StudentInviteLinkChecker';

const standIn = startStandIn();

test('an invitation that the server failed to take is applied at the next start', async () => {
  const {server} = standIn;
  const checker = StudentInviteLinkChecker.shared();
  await initializePersistence();
  const inviter = server.world.member(server.control.member().id);
  const code = server.world.invites.create(inviter, 'students');
  await checker.write({code, userId: inviter.id});
  const id = signIn(server, server.control.member({campus: ['campus:usc']}));
  appState.setState(AppState.Authorized);
  context.user.tags.actions.fetchUserCampusTags();

  const mend = server.rule({method: 'PUT', path: '/benefits/*/invites', status: 500});
  const ended = jest.fn();
  context.benefits.store.bindAction(context.benefits.actions.applyStudentInviteCode, ended);
  const first = new Subscription();
  checker.start(first);
  await until(() => ended.mock.calls.length);
  first.unsubscribe();
  expect(await checker.readAsync()).toMatchObject({code});

  mend();
  const second = new Subscription();
  checker.start(second);
  await until(() => server.world.invites.listOf(inviter, ['students'])[0]?.userId === id);
  second.unsubscribe();
});
