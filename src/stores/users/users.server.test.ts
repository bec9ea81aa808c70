import {initializePersistence, initialPersistence} from '@/core/persistence';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const enter = () => {
  const me = standIn.server.control.member();
  signIn(standIn.server, me);
  // This comes before the reset, because the initial state reads the stored cards and would bring
  // back those of an earlier test.
  initialPersistence.write('users', 'search-examined-users', undefined);
  context.users.actions.reset();
  standIn.server.log.clear();
  return me;
};

const visits = () =>
  standIn.server.log
    .after()
    .filter(({method}) => method === 'POST')
    .map(({path, body}) => [path.split('/').at(-1), body]);

test('a member is found with the distance, whichever of the two comes first', async () => {
  enter();
  const {id} = standIn.server.control.member({name: 'Ada', photos: 2});
  const {actions, selectors} = context.users;
  // The distance arrives before the member is known and has to be kept until the record comes.
  await completed(done => actions.fetchDistanceToUser(id, done));
  const heard: unknown[] = [];
  await completed(done => {
    actions.fetchUser(id, error => {
      heard.push(error);
      done(error);
    });
  }, 2);
  expect(heard).toEqual([{isLoading: true}, {isLoading: false}]);
  const {distance} = selectors.users[id] ?? {};
  expect(selectors.users[id]).toMatchObject({name: 'Ada', distance: expect.any(Number)});
  expect(selectors.userMediaSources[id]?.thumbnailMedia).toBeTruthy();
  await completed(done => actions.fetchUser(id, done), 2);
  expect(selectors.users[id]?.distance).toBe(distance);
  expect(selectors.userIds).toEqual([id]);

  // A failed load completes twice as well, and the unknown id must not enter the list.
  expect(await completed(done => actions.fetchUser('999999', done), 2)).toMatchObject({
    status: 404,
  });
  expect(selectors.userIds).toEqual([id]);
  actions.addAsPartner(id);
  actions.addAsPartner(id);
  expect(selectors.partnerIds).toEqual([id]);
});

test('a visit is told once, a card in the feed once on this device', async () => {
  const me = enter();
  const {id} = standIn.server.control.member();
  const {examine, searchExamine, reset} = context.users.actions;
  examine(me.id);
  examine(id);
  examine(id);
  searchExamine(id);
  // The next start of the application.
  reset();
  // Five calls after the own profile lead to three reports: the repeated visit is dropped, and so
  // is this card, which was stored. The visit after the reset is told again, because visits are
  // not stored.
  searchExamine(id);
  examine(id);
  await until(() => visits().length === 3);
  expect(visits()).toEqual([
    ['users.examined', {user: id}],
    ['search.examined', {user: id}],
    ['users.examined', {user: id}],
  ]);
});
