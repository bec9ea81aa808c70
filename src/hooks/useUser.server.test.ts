import {act, renderHook, waitFor} from '@testing-library/react-native';
import {DROPPED} from '@/core/dropped';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../test/member';
import {startStandIn} from '../../test/standIn';
import {usersRequestedCache, useUser} from './useUser';

const standIn = startStandIn();
beforeAll(() => initializePersistence());
beforeEach(() => {
  signIn(standIn.server, standIn.server.control.member());
  context.users.actions.reset();
  usersRequestedCache.reset();
});

const memberNamed = (name: string) => standIn.server.control.member({name}).id;
const fetchUser = (id: string) => finished(done => context.users.actions.fetchUser(id, done));
const timesAskedFor = (id: string) =>
  standIn.server.log.after().filter(({path}) => path === `/users/${id}`).length;

/** `drawn` has the name that each drawing showed. */
const mountRow = (firstId: string) => {
  const drawn: (string | undefined)[] = [];
  const row = renderHook((id: string) => drawn.push(useUser(id).user.name), {
    initialProps: firstId,
  });
  const shows = (name: string) => waitFor(() => expect(drawn.at(-1)).toBe(name), {timeout: 5000});
  return {drawn, shows, handTo: row.rerender};
};

test('a row handed to the next member shows nothing of the first and fetches the second', async () => {
  const [ada, bea] = [memberNamed('Ada'), memberNamed('Bea')];
  const [row, twin] = [mountRow(ada), mountRow(ada)];
  await twin.shows('Ada');

  row.drawn.length = 0;
  row.handTo(bea);
  await row.shows('Bea');
  expect(row.drawn).not.toContain('Ada');

  row.handTo(ada);
  await row.shows('Ada');
  expect([timesAskedFor(ada), timesAskedFor(bea)]).toEqual([1, 1]);
});

test('a change to one of 100 rows draws that row alone', async () => {
  const ids = Array.from({length: 100}, (_, place) => memberNamed(`Member ${place}`));
  await Promise.all(ids.map(fetchUser));
  const rows = ids.map(id => mountRow(id));

  const changed = ids[42] ?? '';
  await standIn.server.control.change(changed, {name: 'Ada'});
  await act(() => fetchUser(changed));
  expect(rows.filter(({drawn}) => drawn.length > 1).map(({drawn}) => drawn.at(-1))).toEqual([
    'Ada',
  ]);
});

test('a sign-out ends the wait for a member of whom the server says nothing', async () => {
  const id = memberNamed('Ada');
  standIn.server.rule({path: `/users/${id}`, silent: true});
  const wait = fetchUser(id);
  signOut();
  await expect(wait).rejects.toBe(DROPPED);
});
