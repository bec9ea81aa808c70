import {UserBlocking} from '@/services/userBlocking/UserBlocking';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

const enter = (visitors: number) => {
  const {control} = standIn.server;
  const me = control.member();
  const others = Array.from({length: visitors}, () => control.member({gender: 'mal'}).id);
  others.forEach(other => control.act({member: other, does: 'visit', to: me.id}));
  signIn(standIn.server, me);
  context.profileVisitors.actions.reset();
  return {me, others: others.reverse()};
};

const state = () => context.profileVisitors.store.getState();
const load = (omit = 0) =>
  completed(done => context.profileVisitors.actions.fetchProfileVisitors({omit}, done));

test('visits are paged, added as they happen, read and removed', async () => {
  const {me, others} = enter(25);
  const {control} = standIn.server;
  const {actions, selectors} = context.profileVisitors;
  await load();
  expect(state()).toMatchObject({
    profileVisitorsIds: others.slice(0, 20),
    allProfileVisitorsLoaded: false,
  });
  await load(20);
  expect(state()).toMatchObject({profileVisitorsIds: others, allProfileVisitorsLoaded: true});

  const late = control.member({gender: 'mal'}).id;
  control.act({member: late, does: 'visit', to: me.id});
  await until(() => selectors.profileVisitorsIds[0] === late);
  expect(selectors.unreadCount).toBe(26);
  actions.markAllAsRead();
  expect(selectors.unreadCount).toBe(0);

  standIn.server.rule({method: 'DELETE', path: `/users/${me.id}/events/*`, status: 500, times: 1});
  const remove = () => completed(done => actions.deleteProfileVisitor(late, done));
  expect(await remove()).toMatchObject({status: 500});
  expect(selectors.profileVisitorsIds).toContain(late);
  expect(await remove()).toBeUndefined();
  expect(selectors.profileVisitorsIds).toEqual(others);
  await load();
  expect(selectors.profileVisitorsIds).toEqual(others.slice(0, 20));
});

test('a visitor who blocks the member leaves, and makes no later one stay out', async () => {
  const {me, others} = enter(25);
  const {world} = standIn.server;
  const [blocker = '', ...rest] = others;
  await load();
  world.likes.block(world.member(blocker), world.member(me.id));
  await until(() => !state().profileVisitorsIds.includes(blocker));
  await load(20);
  expect(state().profileVisitorsIds).toEqual(rest);
});

test('who is blocked while the visit is on its way is not listed', async () => {
  const {me} = enter(0);
  const {control, log, rule} = standIn.server;
  const [blocked, other] = [control.member({gender: 'mal'}).id, control.member({gender: 'mal'}).id];
  const isAsked = (path: string) => log.after().some(request => request.path === path);
  rule({path: `/users/${blocked}`, holdMs: 200, times: 1});
  control.act({member: blocked, does: 'visit', to: me.id});
  await until(() => isAsked(`/users/${blocked}`));
  await UserBlocking.shared(me.id).blockUser(blocked);

  await until(() => isAsked(`/users/${me.id}/distance/${blocked}`));
  control.act({member: other, does: 'visit', to: me.id});
  await until(() => state().profileVisitorsIds.includes(other));
  expect(state().profileVisitorsIds).toEqual([other]);
});

test('a visitor who is a match counts as one among the likes, too', async () => {
  const {me, others} = enter(1);
  const [visitor = ''] = others;
  const {control} = standIn.server;
  control.act({member: me.id, does: 'like', to: visitor});
  control.act({member: visitor, does: 'like', to: me.id});
  context.likes.actions.reset();
  await load();
  expect(context.likes.selectors.matchesIds.get(visitor)).toBe(true);
});

test('after a visit the list stands by event id, whatever order the page had', async () => {
  const {me, others} = enter(3);
  const {control} = standIn.server;
  const [third = '', second = '', first = ''] = others;
  const visit = async (member: string) => {
    const before = state().profileVisitors;
    control.act({member, does: 'visit', to: me.id});
    await until(() => state().profileVisitors !== before);
    return state().profileVisitorsIds;
  };
  await visit(first);
  await load();
  expect(state().profileVisitorsIds).toEqual([first, third, second]);

  const fourth = control.member({gender: 'mal'}).id;
  expect(await visit(fourth)).toEqual([fourth, third, second, first]);
  expect(await visit(second)).toEqual([fourth, third, second, first]);
});
