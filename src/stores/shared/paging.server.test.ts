import {UserEventType} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import type {WorldMember} from '../../../server/world/members';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

const asked = (path: string) =>
  standIn.server.log
    .after()
    .filter(entry => entry.path === path)
    .map(({query}) => Number(query.omit));

/** Starts a load whose first request is slow, and returns once the server has that request. */
const slowly = async (path: string, load: () => Promise<unknown>, body?: unknown) => {
  // Counted before the load starts, so that an earlier request for the same path does not end the
  // wait.
  const before = asked(path).length;
  standIn.server.rule({path, delayMs: 150, times: 1, body});
  const ended = load();
  await until(() => asked(path).length > before);
  // Wrapped in an object, because an async function that returned the bare promise would wait for
  // the load to end.
  return {ended};
};

/** The member's device hears nothing of what happens meanwhile, unless the result is called. */
const unheard = (happen: () => void) => {
  const send = jest.spyOn(standIn.server.world, 'send').mockImplementation(() => {});
  happen();
  // Copied before the spy is restored, which drops its record of calls.
  const events = [...send.mock.calls];
  send.mockRestore();
  // Called later, it delivers the held events, but only those addressed to this member.
  return (member: string) =>
    events.forEach(([to, type, payload]) => to === member && realtimeEvents.emit(type, payload));
};

describe.each([
  {
    name: 'likes',
    does: 'like' as const,
    type: UserEventType.Like,
    reset: () => context.likes.actions.reset(),
    load: (omit: number) => completed(done => context.likes.actions.fetchLikes({omit}, done)),
    remove: (id: string) => context.likes.actions.removeLikeFromStore(id),
    ids: () => context.likes.selectors.likesIds,
    isComplete: () => context.likes.store.getState().allLikesLoaded,
  },
  {
    name: 'visitors',
    does: 'visit' as const,
    type: UserEventType.UserExamined,
    reset: () => context.profileVisitors.actions.reset(),
    load: (omit: number) =>
      completed(done => context.profileVisitors.actions.fetchProfileVisitors({omit}, done)),
    remove: (id: string) => context.profileVisitors.actions.deleteProfileVisitorFromStore(id),
    ids: () => context.profileVisitors.selectors.profileVisitorsIds,
    isComplete: () => context.profileVisitors.store.getState().allProfileVisitorsLoaded,
  },
])('the list of $name', ({does, type, reset, load, remove, ids, isComplete}) => {
  let me = '';
  let path = '';
  const add = (count: number, {control} = standIn.server) =>
    Array.from({length: count}, () =>
      control.act({member: control.member({gender: 'mal'}).id, does, to: me}),
    );
  const onServer = () => standIn.server.world.feed.usersOf(me, [type]);
  const next = () => load(ids().length);
  const readToTheEnd = async () => {
    while (!isComplete()) {
      await next();
    }
    return ids();
  };

  beforeEach(async () => {
    const member = standIn.server.control.member();
    me = member.id;
    path = `/users/${me}/events`;
    // 70 rows make three full pages of 20 and a last one of 10, whose shortness marks the end of
    // the list.
    add(70);
    signIn(standIn.server, member);
    reset();
    await load(0);
  });

  test('asks once when its end is reported twice', async () => {
    // The second call joins the load that `nextLoads` holds, so offset 20 is requested once and
    // not twice.
    await Promise.all([next(), next()]);
    expect(await readToTheEnd()).toEqual(onServer());
    expect(asked(path)).toEqual([0, 20, 40, 60]);
  });

  test('keeps its order when a refresh answers after a next page', async () => {
    // The next page waits for the refresh that is already running and takes its offset from the
    // bookmark that this leaves.
    const refresh = await slowly(path, () => load(0));
    await Promise.all([next(), refresh.ended]);
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('keeps the later of two refreshes, whichever answers last', async () => {
    // The slow answer is empty: if it were taken after the later one, the list would lose all its
    // rows.
    const earlier = await slowly(path, () => load(0), []);
    await Promise.all([load(0), earlier.ended]);
    expect(ids()).toEqual(onServer().slice(0, 20));
  });

  test('has no hole when a next page answers after a refresh', async () => {
    await next();
    // The refresh replaces the entry in `firstLoads` while this page is out, so `readOn` drops the
    // page and reads again from the new bookmark.
    const page = await slowly(path, next);
    await Promise.all([load(0), page.ended]);
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('skips nobody when a row goes while a page loads', async () => {
    const page = await slowly(path, next);
    const [first = ''] = ids();
    // With one row gone, the server's rows move up: what was row 20 is now row 19, and a list that
    // went on from 20 would miss it.
    standIn.server.world.feed.removePair(me, first);
    remove(first);
    await page.ended;
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('lacks whoever leaves while the page with them is on its way', async () => {
    const {world} = standIn.server;
    // Taken before the removal, so that the slow answer still names the member who leaves. That
    // member is not listed yet, so there is no row to take out, and only the changed bookmark
    // tells that the page is stale.
    const rows = world.feed.page(world.member(me), [type], {omit: 20, select: 20});
    const page = await slowly(path, next, rows);
    world.feed.removePair(String(rows[0]?.['user-id']), me);
    await page.ended;
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('grows although a whole page is listed already', async () => {
    const known = onServer();
    // The 20 new rows push the listed ones down to offsets 20 to 39. The page from 20 therefore
    // brings nothing new, and the same call reads on from 40, where the next 20 known rows are.
    unheard(() => add(20));
    await next();
    expect(ids()).toEqual(known.slice(0, 40));
  });

  test('skips nobody when a page has moved by a new row before that is heard of', async () => {
    const tell = unheard(() => add(1));
    await next();
    tell(me);
    // The page from 20 starts with the last listed row again, so it adds 19 to the 20; the late
    // event brings the 40th.
    await until(() => ids().length === 40);
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('goes on below the rows that have come meanwhile', async () => {
    add(3);
    await until(() => ids().length === 23);
    expect(await readToTheEnd()).toEqual(onServer());
    // The three arrivals make 23 rows listed, so the next page begins at 23. Of 73 rows, 10 are
    // left at 63, which ends the list.
    expect(asked(path)).toEqual([0, 23, 43, 63]);
  });

  test('goes on after a page has failed', async () => {
    standIn.server.rule({path, status: 500, times: 1});
    // The failure leaves the bookmark as it was and clears the running load, so the next call asks
    // for the same page again.
    expect(await next()).toMatchObject({status: 500});
    expect(await readToTheEnd()).toEqual(onServer());
  });
});

describe('a like that is withdrawn', () => {
  const ids = () => context.likes.selectors.likesIds;
  const load = (omit: number) => completed(done => context.likes.actions.fetchLikes({omit}, done));
  let me = '';

  beforeEach(() => {
    me = signIn(standIn.server, standIn.server.control.member());
    context.likes.actions.reset();
  });

  test('while its member is fetched is not listed', async () => {
    const {control, world} = standIn.server;
    const userId = control.member({gender: 'mal'}).id;
    const like = world.feed.add({holder: me, user: userId, type: UserEventType.Like, silent: true});
    const added = completed(done => context.likes.actions.addLike({like, userId}, done));
    // Nothing is awaited since `addLike` began, so the like goes before the answer about its
    // member can arrive.
    world.feed.removePair(userId, me);
    await added;
    expect(ids()).toEqual([]);
  });

  // Offset 0 tests a first page and 20 a next one. The crowd is 10 larger than the offset, so
  // either page holds 10 rows, the first of which is withdrawn.
  test.each([0, 20])('while the page from row %d is on its way is not listed', async omit => {
    const {control, world} = standIn.server;
    const types = [UserEventType.Like];
    unheard(() => control.crowd({count: omit + 10, like: me}));
    if (omit > 0) {
      await load(0);
    }
    const stale = world.feed.page(world.members.get(me) as WorldMember, types, {omit, select: 20});
    const page = await slowly(`/users/${me}/events`, () => load(omit), stale);
    world.feed.removePair(String(stale[0]?.['user-id']), me);
    await page.ended;
    expect(ids()).toEqual(world.feed.usersOf(me, types));
  });
});

describe('a chat', () => {
  let me = '';
  let other = '';
  let path = '';
  const chat = () => context.messages.selectors.getConversation(other);
  const tags = () => chat()?.messagesIds ?? [];
  const open = () => context.messages.selectors.getConversation$(other).subscribe();
  const load = (omit = 0) =>
    completed(done => context.messages.actions.fetchMessages({userId: other, omit}, done), 2);
  const write = (count: number) =>
    Array.from({length: count}, () => standIn.server.world.dialogs.write(other, me, {text: 'Hi'}));
  const onServer = () => standIn.server.world.dialogs.page(me, other, 0, 999).map(({tag}) => tag);
  const readToTheEnd = async () => {
    // The limit lets a chat that never reaches its end fail in the comparison instead of looping
    // for ever.
    for (let pages = 0; pages < 12 && !chat()?.allMessagesLoaded; pages += 1) {
      await load(tags().length);
    }
    return tags();
  };

  beforeEach(async () => {
    const {control, world} = standIn.server;
    const member = control.member();
    me = member.id;
    other = control.member({gender: 'mal'}).id;
    path = `/dialogs/messages/${me}:${other}`;
    world.dialogs.seed(me, other, 200);
    signIn(standIn.server, member);
    context.messages.actions.reset();
    await load();
  });

  test('is whole after it was left while an older page loaded', async () => {
    const screen = open();
    await load(30);
    const page = await slowly(path, () => load(60));
    // Ends the only subscription that this test opened, as closing the screen would, while the
    // page from 60 is still out.
    screen.unsubscribe();
    await page.ended;
    await load();
    expect(await readToTheEnd()).toEqual(onServer());
  });

  // After 10 missed messages the newest page of 30 still reaches the listed ones. After 70 it
  // holds only new messages, with a gap below them that reading on has to fill.
  test.each([10, 70])('is whole after %d missed messages and one that came', async missed => {
    unheard(() => write(missed));
    write(1);
    await load();
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('is whole when a page has moved by a message before that is heard of', async () => {
    const tell = unheard(() => write(1));
    await load(30);
    tell(me);
    expect(await readToTheEnd()).toEqual(onServer());
  });

  test('fetches all that it has missed when it is reloaded', async () => {
    unheard(() => write(70));
    await completed(done => context.messages.actions.reloadMessages({userId: other}, done));
    // Two pages of 30 hold only missed messages; the third has the last 10 of them and 20 that
    // were known, so it closes the gap at 90.
    expect(tags()).toEqual(onServer().slice(0, 90));
  });

  test('keeps its older pages through a refresh, and does not count what was not sent', async () => {
    await load(30);
    standIn.server.rule({method: 'POST', path, status: 500});
    const message = {type: 'text' as const, content: 'Lost'};
    await completed(
      done => context.messages.actions.sendMessage({userId: other, message}, done),
      2,
    );
    write(2);
    await load();
    // Two pages of 30, the message that failed and the two that came. The server knows nothing of
    // the failed one, so the next page must begin at 62; 63 would skip a message.
    expect(tags()).toHaveLength(63);
    await load(63);
    expect(asked(path).at(-1)).toBe(62);
  });
});
