import {FilterLocation} from '@/api/enumerations';
import type {ServerSearchItem} from '@/api/records';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import {FeedError} from './feedState';

const standIn = startStandIn();

const item = (userId: string, fields: Partial<ServerSearchItem> = {}) => ({
  userId,
  name: `Member ${userId}`,
  media: [],
  partners: [],
  ...fields,
});
const ids = (...all: string[]) => all.map(id => item(id));

const enter = (filters = {}) => {
  const me = standIn.server.control.member();
  signIn(standIn.server, me);
  context.feed.actions.reset();
  context.filters.actions.reset();
  context.filters.store.setState({filters, searchParams: {}});
  standIn.server.log.clear();
  return me.id;
};

/** The next searches find these members; the rules that come last are met first. */
const finds = (me: string, ...answers: {body?: unknown; status?: number; delayMs?: number}[]) =>
  [...answers].reverse().forEach(answer =>
    standIn.server.rule({
      method: 'GET',
      path: `/users/${me}/search/orvel`,
      status: 200,
      times: 1,
      ...answer,
    }),
  );

const searches = () =>
  standIn.server.log
    .after()
    .filter(({path}) => path.endsWith('/search/orvel'))
    .map(({method, query: {virtualLocation, maxDistance}}) =>
      [method, virtualLocation, maxDistance].filter(Boolean).join(' '),
    );

const search = (reload = true) =>
  completed(done => context.feed.actions.fetchUsers({reload}, done), 2);
const state = () => context.feed.store.getState();

test('a search that finds too few goes farther, and lists the nearest first', async () => {
  const me = enter({virtualLocation: FilterLocation.Current, maxDistance: 10});
  finds(me, {body: ids('9')}, {body: ids('100')}, {body: ids('3', '2', '100', '1')});
  await search();
  expect(searches()).toEqual(['DELETE', 'GET current 16', 'GET current 201', 'GET virtual']);
  expect(state()).toMatchObject({usersIds: ['9', '100', '3', '2', '1'], isLoading: false});
  expect(state().users['9']?.userSearchArea).toBe('local');
  expect(context.feed.selectors.userMediaSources['3']).toBeDefined();

  // More members come from the area that the last search has reached.
  context.feed.actions.swipeNext({index: 1});
  finds(me, {body: ids('4')});
  await search(false);
  expect(searches().at(-1)).toBe('GET virtual');
  expect(state().usersIds.at(-1)).toBe('4');

  finds(me, {body: []});
  context.feed.actions.swipeNext({index: 5});
  await search(false);
  expect(state()).toMatchObject({error: FeedError.NoUsers, usersIds: {length: 6}});
});

test('the last filters win, whichever search answers first', async () => {
  const me = enter({virtualLocation: FilterLocation.Virtual});
  finds(me, {body: ids('1', '2'), delayMs: 80}, {body: ids('3', '4')});
  const first = search();
  await until(() => searches().includes('GET virtual'));
  await search();
  expect(state().usersIds).toEqual(['3', '4']);
  await first;
  expect(state()).toMatchObject({usersIds: ['3', '4'], isLoading: false, error: undefined});

  finds(me, {status: 500, body: {}});
  await search();
  expect(state()).toMatchObject({usersIds: ['3', '4'], error: FeedError.Unknown});
});

test('after a lost answer everybody nearby is found, and only then who lives elsewhere', async () => {
  const {control, rule, world} = standIn.server;
  const me = enter({virtualLocation: 'San Francisco'});
  for (const id of world.members.keys()) {
    world.search.hide(world.member(me), world.member(id));
  }
  const nearby = control.crowd({count: 23});
  const elsewhere = control.member({gender: 'mal'}).id;
  world.member(elsewhere).place = undefined;
  const known = nearby.slice(0, 12);
  finds(me, {body: ids(...known)});
  await search();
  const next = () => {
    context.feed.actions.swipeNext({index: state().usersIds.length - 1});
    return search(false);
  };

  // When it starts over, the server begins with other known ones and ends with these.
  known.slice(0, 3).forEach(to => control.act({member: me, does: 'like', to}));
  const path = `/users/${me}/search/orvel`;
  rule({method: 'GET', path, breakAfter: 1, times: 1});
  await next();
  expect(state().error).toBe(FeedError.Unknown);
  await next();
  expect([...state().usersIds].sort()).toEqual(nearby);
  expect(searches()).not.toContain('GET virtual');
  await next();
  expect(state().usersIds).toEqual([...nearby, elsewhere]);

  // Also a server that names the same members for ever comes to an end.
  rule({method: 'GET', path, body: ids(...known)});
  await next();
  expect(state().error).toBe(FeedError.NoUsers);
});

test('a late answer leaves nothing with the next member', async () => {
  const former = enter({virtualLocation: FilterLocation.Virtual});
  finds(former, {body: [item('71', {iLiked: true}), item('72')], delayMs: 50});
  context.feed.actions.fetchUsers({reload: true});
  await until(() => searches().includes('GET virtual'));
  const next = enter({virtualLocation: FilterLocation.Virtual});
  finds(next, {body: ids('1', '2'), delayMs: 150});
  await search();
  expect(state().usersIds).toEqual(['1', '2']);
  expect(context.myLikes.selectors.myLikesIds).not.toContain('71');
});

test('whoever is liked, hidden or written to leaves the feed', async () => {
  const {control} = standIn.server;
  const me = enter({virtualLocation: FilterLocation.Virtual});
  const [fan, writer, third] = [0, 1, 2].map(() => control.member({gender: 'mal'}).id);
  finds(me, {
    body: [...ids(fan as string, writer as string), item(third as string, {iLiked: true})],
  });
  await search();
  context.feed.actions.setSuggestedUserId(fan);
  expect(context.myLikes.selectors.myLikesIds).toContain(third);
  context.contacts.actions.reset();
  context.likes.actions.reset();
  control.act({member: fan as string, does: 'like', to: me});
  control.act({member: writer as string, does: 'write', to: me, text: 'Hello'});
  expect(state()).toMatchObject({usersIds: [third], suggestedUserId: undefined});
});

test("the server's own search: filters, cities and counts", async () => {
  enter({virtualLocation: FilterLocation.Virtual, 'looking-for': ['man']});
  const {fetchLocations, fetchVirtualLocationUsersCount} = context.feed.actions;
  await search();
  const {users, usersIds} = state();
  expect(usersIds.length).toBeGreaterThan(2);
  expect(usersIds.every(id => users[id]?.gender === 'mal')).toBe(true);
  await completed(done => fetchLocations('free', done));
  await completed(done => fetchLocations('sub', done));
  expect(state().locations.length).toBeGreaterThan(state().defaultLocations.length);
  expect(state().defaultLocations[0]?.formattedCity).toMatch(/^\p{RI}\p{RI} \S/u);
  await completed(fetchVirtualLocationUsersCount);
  expect(state().virtualLocationUsersCount).toBeGreaterThan(2);
});
