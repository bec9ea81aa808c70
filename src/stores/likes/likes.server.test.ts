import {MessageType} from '@/api/adapters';
import {UserTagType} from '@/api/enumerations';
import {memberFetches} from '@/core/bootstrap/services';
import {finished} from '@/core/flux';
import {initializePersistence, LikesKeys, Persistence, PersistenceScopes} from '@/core/persistence';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import {LikesListTabs} from './likesState';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

/** Signs a member in whom so many others like. */
const enter = (likers: number) => {
  const {control} = standIn.server;
  const me = control.member();
  const others = Array.from({length: likers}, () => control.member({gender: 'mal'}).id);
  others.forEach(other => control.act({member: other, does: 'like', to: me.id}));
  signIn(standIn.server, me);
  standIn.server.log.clear();
  return {me, others: others.reverse()};
};

/** What the bootstrap does for a member who has signed in. */
const start = async () => {
  context.likes.actions.reset();
  memberFetches.fetchLikes?.(context.identity.selectors.userId ?? '');
  await until(() => !state().isLoading);
};

const blocks = () =>
  standIn.server.log
    .after()
    .filter(({body}) => (body as {tag?: string} | undefined)?.tag === UserTagType.Blocked)
    .map(({path}) => path.split('/')[4]);

const state = () => context.likes.store.getState();

test('the list grows page by page, also when some entries cannot be shown', async () => {
  const {me, others} = enter(45);
  const {control, world} = standIn.server;
  // Deleted accounts stay in the server's list without a member's details.
  others.slice(0, 22).forEach(id => world.members.delete(id));
  await start();
  expect(state()).toMatchObject({isLoading: false, allLikesLoaded: false, likesIds: []});
  const next = () => completed(done => context.likes.actions.fetchLikes({omit: 20}, done));
  await next();
  await next();
  expect(state()).toMatchObject({allLikesLoaded: true, likesIds: others.slice(22)});
  expect(context.likes.selectors.unreadCount).toBe(23);

  standIn.server.rule({path: `/users/${me.id}/events`, status: 500, times: 1});
  expect(await completed(done => context.likes.actions.fetchLikes({}, done))).toMatchObject({
    status: 500,
  });
  expect(state().likesIds).toHaveLength(23);

  const fan = control.member({gender: 'mal'}).id;
  control.act({member: fan, does: 'like', to: me.id});
  await until(() => state().likesIds[0] === fan);
  expect(state().likedMeIds.get(fan)).toBe(true);
  context.likes.actions.markAllAsRead();
  expect(context.likes.selectors.unreadCount).toBe(0);
});

test('the like hidden last can be taken back; the one before is settled', async () => {
  const {me, others} = enter(3);
  const [a = '', b = '', c = ''] = others;
  const {deleteLike, restoreLastDeletedLike} = context.likes.actions;
  await start();
  deleteLike(a);
  expect(state().likesIds).toEqual([a, b, c]);
  expect(state().likedMeIds.get(a)).toBe(false);
  restoreLastDeletedLike();
  expect(state().likedMeIds.get(a)).toBe(true);

  deleteLike(a);
  deleteLike(b);
  expect(state().likesIds).toEqual([b, c]);
  await until(() => blocks().length);
  expect(blocks()).toEqual([a]);

  // The application starts again.
  standIn.server.log.clear();
  await start();
  await until(() => blocks().length);
  expect(blocks()).toEqual([b]);
  expect(state().likesIds).toEqual([c]);
  // Signing out and in again does not bring it back.
  signIn(standIn.server, me);
  await start();
  expect(state().lastDeletedLike).toBeNull();
  expect(blocks()).toEqual([b]);
});

test('a like that is hidden while the start still asks can be taken back', async () => {
  const {me, others} = enter(2);
  const [a = '', b = ''] = others;
  standIn.server.rule({path: `/users/${me.id}/events`, status: 500, times: 1});
  await start();
  await completed(done => context.likes.actions.fetchLikes({}, done));
  context.likes.actions.deleteLike(a);
  const asked = () =>
    standIn.server.log.after().filter(({path}) => path.endsWith('/events')).length;
  await until(() => asked() === 3 && state().likesIds.length === 1);
  expect(state().likesIds).toEqual([b]);
  expect(state().lastDeletedLike).toMatchObject({'user-id': a});
  expect(blocks()).toEqual([]);
});

test('whoever is liked or written to after the hide stays', async () => {
  const {others} = enter(2);
  const [liked = '', written = ''] = others;
  const {actions} = context.likes;
  await start();
  actions.deleteLike(liked);
  await completed(done => context.myLikes.actions.likeUser({userId: liked}, done));
  expect(state().lastDeletedLike).toBeNull();

  actions.deleteLike(written);
  const message = {type: MessageType.Text, content: 'Hello'};
  await finished(done => context.messages.actions.sendMessage({userId: written, message}, done));
  expect(state().lastDeletedLike).toBeNull();
  expect(state().likesIds).toEqual(others);
  expect(blocks()).toEqual([]);
});

test('who is hidden in a gallery that has outlasted the row is blocked at once', async () => {
  const {others} = enter(25);
  const [first = ''] = others;
  const last = others.at(-1) ?? '';
  const {fetchLikes, deleteLike} = context.likes.actions;
  await start();
  await completed(done => fetchLikes({omit: 20}, done));
  await completed(done => fetchLikes({omit: 0}, done));
  deleteLike(last);
  await until(() => blocks().length);
  deleteLike(first);
  expect(blocks()).toEqual([last]);
  expect(state().lastDeletedLike).toMatchObject({'user-id': first});
});

test('a like that another member left hidden blocks nobody', async () => {
  const first = enter(1);
  await start();
  context.likes.actions.deleteLike(first.others[0] as string);
  const {others} = enter(2);
  await start();
  context.likes.actions.deleteLike(others[0] as string);
  expect(state().likesIds).toEqual(others);
  context.likes.actions.restoreLastDeletedLike();
  const stored = Persistence.shared(PersistenceScopes.Likes);
  expect(await stored.loadAsync(LikesKeys.LastDeletedLike)).toBeNull();
  expect(blocks()).toEqual([]);
});

test('a like that another member left hidden hides nobody', async () => {
  const {others} = enter(1);
  const [liker = ''] = others;
  await start();
  context.likes.actions.deleteLike(liker);
  const next = standIn.server.control.member();
  standIn.server.control.act({member: liker, does: 'like', to: next.id});
  signIn(standIn.server, next);
  await start();
  expect(state().likesIds).toEqual([liker]);
  expect(state().likedMeIds.get(liker)).toBe(true);
});

test('an answer in the former order does not replace the list in the new one', async () => {
  const {me, others} = enter(3);
  const {fetchLikes, setActiveTab} = context.likes.actions;
  context.likes.actions.reset();
  standIn.server.rule({path: `/users/${me.id}/events`, delayMs: 50, times: 1});
  const former = completed(done => fetchLikes({omit: 0}, done));
  setActiveTab(LikesListTabs.NearbyFirst);
  await completed(done => fetchLikes({}, done));
  const nearest = state().likesIds;
  expect(new Set(nearest)).toEqual(new Set(others));
  await former;
  expect(state().likesIds).toBe(nearest);
  setActiveTab(LikesListTabs.NewFirst);
});

test('a like given back is a match', async () => {
  const {me, others} = enter(1);
  const [liker = ''] = others;
  standIn.server.control.act({member: me.id, does: 'like', to: liker});
  context.likes.actions.reset();
  context.likes.actions.checkForTags(liker);
  await until(() => context.likes.selectors.matchesIds.get(liker));
  expect(context.likes.selectors.likedMeIds.get(liker)).toBe(true);
});
