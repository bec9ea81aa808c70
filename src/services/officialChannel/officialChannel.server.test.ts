import {Subscription} from 'rxjs';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {OrvelChatMessagesLoaderService} from './OrvelChatMessagesLoaderService';

const standIn = startStandIn();
const loader = OrvelChatMessagesLoaderService.shared();
let subscription = new Subscription();

const held = () => context.orvelChat.selectors.messagesIds;
const previewed = () =>
  context.contacts.store.getState().contacts.get('1')?.payload.meta['channel-message-id'];
const fetchChat = (userId: string) =>
  finished(done => context.messages.actions.fetchMessages({userId}, done));
const fetchContacts = () => finished(done => context.contacts.actions.fetchContacts(done));

/** A member who has got two posts; gives their ids. */
const enter = () => {
  const {server} = standIn;
  const member = server.control.member();
  const posts = ['Older', 'Newer'].map(text => server.control.post(member.id, {text}));
  signIn(server, member);
  for (const model of [context.orvelChat, context.messages, context.contacts]) {
    model.actions.reset();
  }
  subscription = new Subscription();
  loader.start(subscription);
  return {id: member.id, older: posts[0], newer: posts[1]};
};

afterEach(() => subscription.unsubscribe());

test('the operator is asked for again after a failure, and then the row gets its post', async () => {
  standIn.server.rule({path: '/channel/config/orvel', status: 500, times: 1});
  const {newer} = enter();
  await fetchContacts();
  await until(() => held().length > 0);
  expect(held()).toEqual([newer]);
});

test('the dialog loads its posts; another chat does so only after a trigger', async () => {
  const {older, newer} = enter();
  await until(() => context.orvelChat.selectors.operatorId === '1');
  await fetchChat('1');
  await until(() => held().length === 2);
  expect(held()).toEqual([newer, older]);

  const fetches = jest.spyOn(context.orvelChat.actions, 'fetchMessages');
  await fetchChat('12');
  expect(fetches).not.toHaveBeenCalled();
  loader.triggerMessagesReload();
  loader.setShouldReload(true);
  await fetchChat('12');
  loader.triggerMessagesReload();
  await fetchChat('12');
  expect(fetches.mock.calls.map(([{reload}]) => reload)).toEqual([true, false]);
  fetches.mockRestore();
});

test('a row whose post is gone previews the first post of the dialog', async () => {
  const {id, newer} = enter();
  const meta = {'channel-message-id': 'gone'};
  standIn.server.world.dialogs.write('1', id, {text: 'Gone', meta});
  await fetchContacts();
  await until(() => previewed() !== 'gone');
  expect(previewed()).toBe(newer);
});
