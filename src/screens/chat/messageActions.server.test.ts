/*
 * Sends a message with an empty balance, deletes it once it has come back unpaid, and checks that
 * a later fetch does not return it.
 */
import {MessageType} from '@/api/adapters';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {messageAt} from '@/stores/messages/conversation';
import {completed, signIn} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {deleteMessage} from './messageActions';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test('a message that the server has sent back unpaid is gone once it is deleted', async () => {
  const {control} = standIn.server;
  const me = control.member({gender: 'mal', balance: 0});
  const userId = control.member({gender: 'fem'}).id;
  signIn(standIn.server, me);
  const message = {type: MessageType.Text, content: 'Hello'};
  await finished(done => context.messages.actions.sendMessage({userId, message}, done));
  // Looks into the store anew at each call, so the same check serves before and after the
  // deletion.
  const newest = () => {
    const chat = context.messages.selectors.getConversation(userId);
    return chat && messageAt(chat, 0);
  };
  const unpaid = newest() as ChatMessage;
  expect(unpaid).toMatchObject({content: 'Hello', status: 2});

  deleteMessage(unpaid);
  // Nothing is awaited before this: the message has to leave the store within the call.
  expect(newest()).toBeUndefined();
  // A message that the server still listed would come back into the chat with this fetch.
  await completed(done => context.messages.actions.fetchMessages({userId}, done), 2);
  expect(newest()).toBeUndefined();
});
