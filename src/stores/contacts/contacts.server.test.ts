import {LoadState, UserEventType} from '@/api/enumerations';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

const pages = () =>
  standIn.server.log
    .after()
    .filter(({path, query}) => path.endsWith('/events') && query.select)
    .map(({query}) => [query.types, query.omit, query.select].join(' '));

/** Signs a member in who has written with so many others. */
const enter = (chats: number) => {
  const {control, world} = standIn.server;
  const me = control.member();
  const others = Array.from({length: chats}, () => control.member({gender: 'mal'}).id);
  others.forEach(other => world.dialogs.seed(me.id, other, 1));
  signIn(standIn.server, me);
  context.contacts.actions.reset();
  standIn.server.log.clear();
  return {me: me.id, others};
};

const state = () => context.contacts.store.getState();
const load = () => completed(context.contacts.actions.fetchContacts, 2);

test('a list of 51 is read in two pages; one that fails takes no chat away', async () => {
  const {me, others} = enter(51);
  const {fetchContacts} = context.contacts.actions;
  await Promise.all([completed(fetchContacts, 2), completed(fetchContacts, 2)]);
  expect(pages()).toEqual(['+message 0 50', '+message 50 50']);
  expect(new Set(state().contactsIds)).toEqual(new Set(others));
  expect(state().loadState).toBe(LoadState.Fulfilled);

  // The first page goes through.
  standIn.server.rule({path: `/users/${me}/events`, status: 500, times: 1});
  standIn.server.rule({path: `/users/${me}/events`, times: 2});
  expect(await load()).toMatchObject({status: 500});
  expect(state().contactsIds).toHaveLength(51);
  expect(state().loadState).toBe(LoadState.Fulfilled);
});

test('a message that comes while the list loads is not lost', async () => {
  const {me, others} = enter(3);
  const {control, world} = standIn.server;
  const stranger = control.member({gender: 'mal'}).id;
  await load();
  const loading = load();
  // The answers that are on their way hold neither the new chat nor the end of the old one.
  standIn.server.rule({path: `/users/${me}/events`, delayMs: 50, times: 2});
  control.act({member: stranger, does: 'write', to: me, text: 'Hello'});
  context.contacts.actions.removeContactFromStore({userId: others[0] as string});
  await until(() => state().contactsIds.includes(stranger));
  await loading;
  expect(state().contactsIds[0]).toBe(stranger);
  expect(state().contactsIds).not.toContain(others[0]);
  expect(world.dialogs.isKnown(me, stranger)).toBe(true);
});

test('the badge counts messages and not matches; reading and deleting empty it', async () => {
  const {me, others} = enter(2);
  const {control, world} = standIn.server;
  const [writer = '', quiet = ''] = others;
  const match = control.member({gender: 'mal'}).id;
  control.act({member: me, does: 'like', to: match});
  control.act({member: match, does: 'like', to: me});
  control.act({member: writer, does: 'write', to: me, text: 'One'});
  control.act({member: writer, does: 'write', to: me, text: 'Two'});
  await load();
  const {actions, selectors} = context.contacts;
  expect(selectors.contacts.get(match)?.payload['text-id']).toBe('match-added');
  expect(selectors.contacts.get(match)?.stack).toBeGreaterThan(0);
  expect(selectors.unreadMessages).toBe(2);

  actions.markAsRead({userId: writer});
  expect(selectors.unreadMessages).toBe(0);
  await until(() => world.feed.find(me, UserEventType.Contact, writer)?.stale);

  control.act({member: quiet, does: 'write', to: me, text: 'Never mind'});
  expect(selectors.contacts.get(quiet)?.stack).toBe(1);
  control.act({member: quiet, does: 'delete-chat', to: me});
  expect(state().deletedContactsIds).toEqual([quiet]);
  expect(selectors.contacts.get(quiet)?.stack).toBe(0);
  control.act({member: quiet, does: 'write', to: me, text: 'Again'});
  await until(() => state().contactsIds[0] === quiet);
  expect(state().deletedContactsIds).toEqual([]);

  actions.deleteContactEvent(writer);
  expect(selectors.contacts.get(writer)).toBeUndefined();
  await until(() => !world.feed.find(me, UserEventType.Contact, writer));
});

test('a chat moves up as soon as a message comes, and is not unread again once read', async () => {
  const {me, others} = enter(2);
  const {control} = standIn.server;
  await load();
  const last = state().contactsIds[1] as string;
  standIn.server.rule({path: `/users/${last}`, delayMs: 30, times: 1});
  control.act({member: last, does: 'write', to: me, text: 'Hello'});
  expect(state().contactsIds[0]).toBe(last);
  expect(context.contacts.selectors.unreadMessages).toBe(1);
  context.contacts.actions.markAsRead({userId: last});
  standIn.server.log.clear();
  await until(() => standIn.server.log.after().some(({path}) => path.includes('/distance/')));
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(context.contacts.selectors.unreadMessages).toBe(0);
  expect(others).toContain(last);
});

test('a chat that has been read is not unread again with a list from before the server knew', async () => {
  const {me, others} = enter(2);
  const {control} = standIn.server;
  const [writer = ''] = others;
  const write = (text: string) => control.act({member: writer, does: 'write', to: me, text});
  write('One');
  await load();
  const {actions, selectors} = context.contacts;
  expect(selectors.unreadMessages).toBe(1);
  standIn.server.rule({method: 'PUT', path: '/users/*/events/*', silent: true, times: 1});
  actions.markAsRead({userId: writer});
  await load();
  expect(selectors.unreadMessages).toBe(0);

  write('Two');
  await load();
  expect(selectors.unreadMessages).toBeGreaterThan(0);
});

test('50 messages of one contact ask for the member once', async () => {
  const {me} = enter(0);
  const {control, log} = standIn.server;
  const writer = control.member({gender: 'mal'}).id;
  const write = () => control.act({member: writer, does: 'write', to: me, text: 'Hello'});
  Array.from({length: 25}, write);
  await until(() => context.contacts.selectors.unreadMessages === 25);
  Array.from({length: 25}, write);
  expect(context.contacts.selectors.unreadMessages).toBe(50);
  await load();
  expect(log.after().filter(({path}) => path.endsWith(`/${writer}`))).toHaveLength(2);
});

test('a chat that is deleted while the pages load takes no other one with it', async () => {
  const {me, others} = enter(60);
  const {world, log, rule} = standIn.server;
  rule({path: `/users/${me}/events`, delayMs: 100, times: 3});
  const loading = load();
  await until(() => log.after().some(({query}) => query.omit === '50'));
  const [newest] = world.feed.list(me, [UserEventType.Contact]);
  world.feed.remove(me, Number(newest?.['event-id']));
  await loading;
  expect(state().contactsIds).toEqual(expect.arrayContaining(others.slice(0, -1)));
});

test('rows that have not changed stay the same objects through a reload and a message', async () => {
  const {me, others} = enter(3);
  const [quiet = '', writer = ''] = others;
  await load();
  const before = state();
  await load();
  expect(state().contacts).toBe(before.contacts);
  standIn.server.control.act({member: writer, does: 'write', to: me, text: 'Hello'});
  expect(state().contacts.get(writer)?.payload.text).toBe('Hello');
  expect(state().contacts.get(quiet)).toBe(before.contacts.get(quiet));
  expect(state().userMediaSources).toBe(before.userMediaSources);
});

test('the next member on the device does not get the chats of the former one', async () => {
  const {me} = enter(2);
  standIn.server.rule({path: `/users/${me}/events`, delayMs: 60, times: 1});
  const late = jest.fn();
  context.contacts.actions.fetchContacts(late);
  const {others} = enter(1);
  await load();
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(late).toHaveBeenCalledTimes(1);
  expect(state().contactsIds).toEqual(others);
});
