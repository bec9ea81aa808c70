import {UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {signIn} from '../../../../test/member';
import {startStandIn} from '../../../../test/standIn';
import {deleteChat} from './deleteChat';

jest.mock('@/components/alerts');

const standIn = startStandIn();
const state = () => context.contacts.store.getState();
/**
 * Holds for one request, so that a second try in the same test gets through.
 */
const refuse = (path: string) =>
  standIn.server.rule({method: 'DELETE', path, status: 500, times: 1});
/**
 * Turns the action's callback into a promise, so that a test can await the load.
 */
const load = () => finished(done => context.contacts.actions.fetchContacts(done));
const ENTRY = '/users/*/events/*';
const MESSAGES = '/dialogs/messages/*/period';

/** A member with three unread chats; the middle one is to go. */
const enter = async () => {
  const {control} = standIn.server;
  const me = control.member();
  control.crowd({count: 3, write: me.id});
  signIn(standIn.server, me);
  // The store is shared by the tests, so the chats of the one before have to go first.
  context.contacts.actions.reset();
  await load();
  // Each test counts its own alerts from here on.
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  const other = state().contactsIds[1] as string;
  return {me: me.id, other, before: state(), remove: () => deleteChat(other, {withMessages: true})};
};

test('a refused deletion brings the row back as it was', async () => {
  const {other, before, remove} = await enter();
  refuse(ENTRY);
  refuse(MESSAGES);
  const removal = remove();
  // Looked at before the await: the row has to go at once, not when the server answers.
  expect(state().contactsIds).not.toContain(other);
  await removal;
  expect(state().contactsIds).toContain(other);
  expect(state().contacts.get(other)).toEqual(before.contacts.get(other));
  // Two refusals still make one alert.
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});

test('while messages are left the row stays, through late news of its removal and a new load', async () => {
  const {me, other, remove} = await enter();
  const {control, world} = standIn.server;
  refuse(MESSAGES);
  await remove();
  // Late news that the entry is gone. Neither this nor the fresh load may take the row away,
  // because it is the member's way to try the messages again.
  const removed = {type: UserEventType.Contact, 'holder-id': me, 'user-id': other};
  control.event(me, WsEventType.UserEventsRemoved, removed);
  await load();
  expect(state().contactsIds).toContain(other);

  // No rule is left, so now both requests succeed.
  await remove();
  expect(state().contacts.get(other)).toBeUndefined();
  expect(world.feed.find(other, UserEventType.Contact, me)?.payload.meta.deleted).toBe(true);
  // The one alert is from the first try.
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});

test('a row whose messages are gone comes back as a deleted chat', async () => {
  const {other, remove} = await enter();
  refuse(ENTRY);
  await remove();
  expect(state().deletedContactsIds).toEqual([other]);
  // Three chats were unread; the deleted one no longer counts, which leaves two.
  expect(context.contacts.selectors.unreadMessages).toBe(2);
});

test('a deletion whose answers are lost is done all the same, also on a slow server', async () => {
  const {other, remove} = await enter();
  const {rule} = standIn.server;
  // The entry's first answer is held for 3.5 seconds and another is a 502, while the answer about
  // the messages breaks off. The deletion must still end as done, without an alert.
  rule({method: 'DELETE', path: ENTRY, holdMs: 3500, times: 1});
  rule({method: 'DELETE', path: ENTRY, status: 502, times: 1});
  rule({method: 'DELETE', path: MESSAGES, breakAfter: 0, times: 1});
  rule({method: 'GET', path: '/dialogs/messages/*', holdMs: 3500, times: 1});
  await remove();
  expect(state().contacts.get(other)).toBeUndefined();
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});

test('the next member gets neither the row nor the alert', async () => {
  const {remove} = await enter();
  refuse(ENTRY);
  refuse(MESSAGES);
  const removal = remove();
  // Changes the member while the requests are under way. deleteChat notices this and ends before
  // it restores the row or shows the alert.
  signIn(standIn.server, standIn.server.control.member());
  context.contacts.actions.reset();
  await removal;
  expect(state().contactsIds).toEqual([]);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});
