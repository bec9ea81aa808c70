import {LoadState} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {transformId} from '@/core/utilities/transformId';
import {completed, signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

const enter = (fields = {}) => {
  const me = standIn.server.control.member(fields);
  // Clears what the test before has left in the shared store.
  context.user.tags.actions.reset();
  signIn(standIn.server, me);
  // Cleared after signing in, so that the log starts with the requests of the test itself.
  standIn.server.log.clear();
  return me;
};

const state = () => context.user.tags.store.getState();
/**
 * Gives lines such as "GET /users/5/tags", in the order of the log.
 */
const requests = () => standIn.server.log.after().map(({method, path}) => `${method} ${path}`);

test('a list is loaded once, and again on request', async () => {
  const {id} = enter({tags: ['customer', 'onboarding.complete']});
  const {fetchUserTags} = context.user.tags.actions;
  const steps: string[] = [];
  // The callback comes once when the request starts and once with the answer, hence the 2 at the
  // end.
  await completed(done => {
    fetchUserTags({}, error => {
      steps.push(state().tagsLoadState);
      done(error);
    });
  }, 2);
  expect(steps).toEqual([LoadState.Pending, LoadState.Fulfilled]);
  expect(state().tags).toEqual(expect.arrayContaining(['customer', 'onboarding.complete']));

  // The list is already here, so the callback comes once and the log still holds a single request.
  await completed(done => fetchUserTags({}, done));
  expect(requests()).toEqual([`GET /users/${id}/tags`]);
  await completed(done => fetchUserTags({reload: true}, done), 2);
  expect(requests()).toHaveLength(2);
});

test('a page or a notice in the place of an answer is a failure, and the list is asked for again', async () => {
  const {id} = enter({tags: ['onboarding.complete']});
  const notices = [
    '<html>We will be back soon</html>',
    'We will be back soon',
    {error: 'busy'},
    [],
  ];
  // The status is 200 each time, so the body alone must make it a failure. An empty list is among
  // them: for this list it does not count as an answer.
  for (const body of notices) {
    standIn.server.rule({path: `/users/${id}/tags`, status: 200, body, times: 1});
    // Each new load takes over from the one before, whose repetition is then dropped.
    await completed(done => context.user.tags.actions.fetchUserTags({reload: true}, done), 2);
    expect(state()).toMatchObject({tags: [], tagsLoadState: LoadState.Rejected});
  }
  // No load is called here. The repetition of the last failed one, due after 2 seconds, finds the
  // rules used up and gets the real list.
  await until(() => state().tags.includes('onboarding.complete'));

  // The other lists may be empty, but they are lists.
  standIn.server.rule({path: `/users/${id}/tags/waitlist`, status: 200, body: 'Busy', times: 1});
  const {fetchUserWaitListTag} = context.user.tags.actions;
  expect(await completed(done => fetchUserWaitListTag(done))).toBeTruthy();
  // Still undefined: a failure must not look like "no tag", which is null.
  expect(state().waitList).toBeUndefined();
  await completed(done => fetchUserWaitListTag(done));
  expect(state().waitList).toBeNull();
});

test('a silent server holds up nobody who waits for the campus, and its answer still counts', async () => {
  const {id} = enter({campus: ['campus:usc']});
  // Longer than the 3 seconds the action waits, so the list is given up before the answer comes.
  standIn.server.rule({path: `/users/${id}/tags/campus`, delayMs: 4000});
  const start = Date.now();
  context.user.tags.actions.fetchUserCampusTags();
  await until(() => state().campusTagsLoadState === LoadState.Rejected);
  // Leaves half a second beyond the 3 seconds, but ends before the answer at 4.
  expect(Date.now() - start).toBeLessThan(3500);
  // The late answer turns Rejected into Fulfilled.
  await until(() => state().campusTagsLoadState === LoadState.Fulfilled);
  expect(state().campusTags).toHaveLength(1);
});

test('single tags: null for none, then what the member or the staff sets', async () => {
  const {id} = enter({gender: 'mal', waitlist: 'in-progress', verification: 'required'});
  const {actions} = context.user.tags;
  // Before any load these two are undefined; after it, null says that the member has none.
  expect([state().waitList, state().advertisingTag]).toEqual([undefined, undefined]);
  await Promise.all([
    completed(done => actions.fetchUserWaitListTag(done)),
    completed(done => actions.fetchUserVerificationTag(done)),
    completed(done => actions.fetchUserAdvertisingTag(done)),
    completed(done => actions.fetchUserAppsFlyerIdTag(done)),
  ]);
  expect(state()).toMatchObject({
    waitList: 'in-progress',
    verification: 'required',
    advertisingTag: null,
    appsFlyerIdTag: null,
  });

  await completed(done => actions.applyAdvertisingTag('ai.bot.flow', done));
  expect(state().advertisingTag).toBe('ai.bot.flow');
  // Without an error the result may be undefined or null; both count as success.
  expect((await completed(done => actions.deleteAdvertisingTag(done))) ?? null).toBeNull();
  expect(state().advertisingTag).toBeNull();
  const writes = standIn.server.log.after().filter(({method}) => method === 'PUT');
  // A change sends the whole list: one value to set the tag, an empty list to remove it.
  expect(writes.map(({body}) => body)).toEqual([['ai.bot.flow'], []]);

  // Nothing is loaded after this, so the new value has to reach the store by way of an event.
  standIn.server.control.change(id, {waitlist: 'approved'});
  await until(() => state().waitList === 'approved');
});

/** Asks for another review, which ends before the request for it is answered. */
const reviewAtOnce = async (waitlist: 'approved' | 'declined') => {
  const {id} = enter({gender: 'mal', waitlist: 'declined'});
  const {actions} = context.user.tags;
  // The store must know the old value, since the action compares with it when the answer comes.
  await completed(done => actions.fetchUserWaitListTag(done));
  // Holds back the answer for 100 ms, while the change itself is made at once; the decision falls
  // into that gap.
  standIn.server.rule({method: 'PUT', path: '/users/*/tags/waitlist', holdMs: 100, times: 1});
  const sent = completed(done => actions.applyUserWaitListTag('in-progress', done));
  // The decision may only follow once the server has the request, or the request would overwrite
  // it.
  await until(() => standIn.server.world.member(id).waitList === 'in-progress');
  standIn.server.control.change(id, {waitlist});
  await sent;
};

test('a decision that comes before the answer to the request for it stays', async () => {
  await reviewAtOnce('approved');
  expect(state().waitList).toBe('approved');
  // One GET comes from the load at the start, the other from the action after its answer. Only
  // after the second is it certain that the decision stays.
  await until(() => requests().filter(request => request.startsWith('GET')).length === 2);
  expect(state().waitList).toBe('approved');

  // He was declined before, too.
  await reviewAtOnce('declined');
  // Old and new value are the same here, so the store may show in-progress for a moment until the
  // second load corrects it. Hence waiting instead of an immediate check.
  await until(() => state().waitList === 'declined');
});

test('tags that the member sets and removes; a refused change changes nothing', async () => {
  const {id} = enter({tags: ['customer']});
  const {actions} = context.user.tags;
  await completed(done => actions.fetchUserTags({}, done), 2);
  await completed(done => actions.applyUserTag('hidden', done));
  // Sent twice on purpose: the list must hold the tag once.
  await completed(done => actions.applyUserTag('hidden', done));
  expect(state().tags.filter(tag => tag === 'hidden')).toHaveLength(1);
  // The first removal fails, and the tag must stay until the server has accepted one.
  standIn.server.rule({method: 'DELETE', path: `/users/${id}/tags/hidden`, status: 500, times: 1});
  expect(await completed(done => actions.deleteUserTag('hidden', done))).toMatchObject({
    status: 500,
  });
  expect(state().tags).toContain('hidden');
  await completed(done => actions.deleteUserTag('hidden', done));
  expect(state().tags).not.toContain('hidden');
});

test('events count only when they are about the own tags', () => {
  const {id} = enter();
  const set = (change: object) => realtimeEvents.emit(WsEventType.UserTagSet, change);
  // Three events that must not count: about another member, about a tag that another member holds
  // for this one, and without any member.
  set({'user-id': '9', tag: 'subscription'});
  set({'user-id': id, 'holder-id': '9', tag: 'subscription'});
  set({tag: 'subscription'});
  expect(state().tags).toEqual([]);
  // The own id counts in its transformed form as well as in the plain one.
  set({'user-id': transformId(id), tag: 'subscription'});
  set({'user-id': id, tag: 'customer'});
  expect(state().tags).toEqual(['subscription', 'customer']);
  realtimeEvents.emit(WsEventType.UserTagUnset, {'user-id': id, tag: 'customer'});

  // The kind in front decides the list and is cut off: campus:usc.edu becomes usc.edu among the
  // campus tags, and a tag without a known kind joins the general list.
  realtimeEvents.emit(WsEventType.UserTagRegistrationCompleted, {
    tags: ['onboarding.complete', 'experiments:e27.b.postverification', 'campus:usc.edu'],
  });
  expect(state()).toMatchObject({
    tags: ['subscription', 'onboarding.complete'],
    experimentTags: ['e27.b.postverification'],
    campusTags: ['usc.edu'],
  });
  // An empty list in the event means none, so null.
  realtimeEvents.emit(WsEventType.UserWaitListTagReplaced, {tags: []});
  expect(state().waitList).toBeNull();
});

test('a late answer for a member who has gone is dropped', async () => {
  const first = enter({tags: ['subscription']});
  // Slow enough for the first member to be gone before the answer comes.
  standIn.server.rule({path: `/users/${first.id}/tags`, delayMs: 60, times: 1});
  context.user.tags.actions.fetchUserTags({});
  signOut();
  const second = enter({tags: ['customer']});
  await completed(done => context.user.tags.actions.fetchUserTags({}, done), 2);
  // Waits past the 60 ms of the first answer; checked earlier, the test would pass without proving
  // anything.
  await new Promise(resolve => setTimeout(resolve, 100));
  // With one and the same member the check below would mean nothing.
  expect(second.id).not.toBe(first.id);
  expect(state().tags).not.toContain('subscription');
});
