import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../../test/member';
import {startStandIn, until} from '../../../../test/standIn';
import {clearActivity} from './clearActivity';

jest.mock('@/components/alerts');

const standIn = startStandIn();
const EMPTY = [0, 0, 0, 0];

const lengths = () => [
  context.likes.selectors.likesIds.length,
  context.profileVisitors.selectors.profileVisitorsIds.length,
  context.contacts.store.getState().contactsIds.length,
  context.myLikes.selectors.myLikesIds.length,
];
const refuse = () =>
  standIn.server.rule({method: 'DELETE', path: '/users/*/events/orvel', status: 500, times: 1});

beforeAll(() => initializePersistence());
beforeEach(async () => {
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  const {control} = standIn.server;
  const id = signIn(standIn.server, control.member());
  control.act({member: control.member().id, does: 'like', to: id});
  control.act({member: control.member().id, does: 'visit', to: id});
  control.chat(id, control.member().id, 2);
  await finished(done => context.likes.actions.fetchLikes({omit: 0}, done));
  await finished(done => context.profileVisitors.actions.fetchProfileVisitors({omit: 0}, done));
  await finished(done => context.contacts.actions.fetchContacts(done));
  context.myLikes.actions.addLikedUser({userId: '261'});
});
afterEach(() => signOut());

test('the lists are empty at once, and a restart brings no own like back', async () => {
  expect(lengths()).not.toContain(0);
  const clearing = clearActivity();
  expect(lengths()).toEqual(EMPTY);
  await clearing;
  context.myLikes.actions.updateStateWithPersistence();
  expect(lengths()).toEqual(EMPTY);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});

test('a refusal is told, and the lists return', async () => {
  refuse();
  await clearActivity();
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  await until(() => !lengths().includes(0));
});

test('a refusal is not told to the next member', async () => {
  refuse();
  const clearing = clearActivity();
  signIn(standIn.server, standIn.server.control.member());
  await clearing;
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});
