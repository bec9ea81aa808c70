import {LikesErrorReason} from '@/api/adapters';
import {initializePersistence} from '@/core/persistence';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const enter = (account = standIn.server.control.member()) => {
  signIn(standIn.server, account);
  context.myLikes.actions.reset();
  context.myLikes.actions.updateStateWithPersistence();
  standIn.server.log.clear();
  return account;
};
const man = (fields = {}) => standIn.server.control.member({gender: 'mal', ...fields}).id;
const like = (userId: string) =>
  completed(done => context.myLikes.actions.likeUser({userId}, done));
const state = () => context.myLikes.store.getState();

test('a like goes through, is refused with a reason, or fails; each time the caller hears', async () => {
  enter();
  const [first, second] = [man(), man()];
  expect(await like(first)).toBeUndefined();
  expect(await like(second)).toBeUndefined();
  expect(await like(first)).toBeUndefined();
  expect(state().myLikesIds).toEqual([first, second]);

  const popular = man({isPopular: true});
  expect(await like(popular)).toMatchObject({status: 402});
  expect(state()).toMatchObject({
    errorReason: LikesErrorReason.PopularUser,
    myLikesIds: [first, second],
  });
  standIn.server.rule({path: '/users/targeted/**', drop: true, times: 1});
  const error = await like(man());
  expect(error).toBeDefined();
  expect(error).not.toHaveProperty('status');
  expect(state().errorReason).toBe(LikesErrorReason.PopularUser);
  standIn.server.rule({path: '/users/targeted/**', breakAfter: 0, times: 1});
  expect(await like(man())).toBeUndefined();
  expect(state().errorReason).toBeUndefined();
});

test('likes and hides are there again after signing out and in, and for nobody else', async () => {
  const me = enter();
  const [liked, hidden] = [man(), man()];
  await like(liked);
  await completed(done => context.myLikes.actions.hideUser({userId: hidden}, done));
  enter(me);
  expect(state()).toMatchObject({myLikesIds: [liked], hiddenUserIds: [hidden]});
  // The first answer after the sign-in must not overwrite what is stored.
  await completed(context.myLikes.actions.fetchDelayedLikes);
  enter(me);
  expect(state()).toMatchObject({myLikesIds: [liked], hiddenUserIds: [hidden], delayedLikes: []});
  enter();
  expect(state()).toMatchObject({myLikesIds: [], hiddenUserIds: []});
});

test('likes that wait for a verification are known, those of another device too', async () => {
  const {control} = standIn.server;
  const me = enter(control.member({verification: 'required'}));
  const waiting = man({name: 'Ben'});
  await like(waiting);
  await completed(context.myLikes.actions.fetchDelayedLikes);
  expect(state().delayedLikes).toMatchObject([{userId: waiting, name: 'Ben'}]);

  control.change(me.id, {verification: 'verified'});
  const others = Array.from({length: 51}, () => man());
  others.forEach(other => control.act({member: me.id, does: 'like', to: other}));
  await completed(context.myLikes.actions.fetchMyLikes);
  expect(state().myLikesIds).toEqual([...others].reverse().concat(waiting));
  expect(state().myLikes[waiting]).toMatchObject({'holder-id': waiting, 'user-id': me.id});

  const seen = man();
  control.act({member: me.id, does: 'like', to: seen});
  context.myLikes.actions.checkIfUserLiked(seen);
  await until(() => state().myLikesIds[0] === seen);
});

test('a refusal of an earlier run is not restored', async () => {
  const account = enter();
  const liked = man();
  await like(liked);
  await like(man({isPopular: true}));
  expect(state().refusedUserId).toBeDefined();

  await initializePersistence();
  enter(account);
  expect(state()).toMatchObject({
    myLikesIds: [liked],
    errorReason: undefined,
    refusedUserId: undefined,
  });
});
