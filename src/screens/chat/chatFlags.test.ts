/*
 * Checks chatFlags on short chats written as letters, combined with facts about the chat. Each row
 * names the flags that must be true, so one that is wrongly on fails as well as one that is
 * missing.
 */
import {chatOf} from '../../../test/chatMessages';
import {chatFlags} from './chatFlags';

const whole = {allMessagesLoaded: true};

test.each([
  ['the first page is on its way', '', {}, []],
  ['no message has come', '', whole, ['isEmptyChat', 'isNewChat']],
  ['there is no contact', '', {hasNoContact: true}, ['isEmptyChat', 'isNewChat']],
  ['the channel is empty', '', {...whole, isOrvelChat: true}, ['isEmptyChat']],
  ['the other one wrote first', 't', whole, ['isNewChat']],
  ['older ones may follow the only message', 't', {}, []],
  ['the member wrote first', 'F', whole, []],
  ['a flash message has come', 'f', whole, ['isNewChat', 'isReceivedFlashMessage']],
  ['a flash message is answered', 'Tf', whole, ['isReceivedFlashMessage']],
  ['six are unanswered', 'TTTTTT', whole, ['isLastFreeMessage']],
  ['a partner has left six unanswered', 'TTTTTT', {...whole, isUnlimited: true}, []],
])('%s', (_, chat, facts, expected) => {
  // The row's facts are spread last, over defaults of false, so a row names only those it turns
  // on.
  const flags = chatFlags({
    ...chatOf(chat),
    allMessagesLoaded: false,
    hasNoContact: false,
    isOrvelChat: false,
    isUnlimited: false,
    ...facts,
  });
  // The names come in the order in which chatFlags returns them, so the expected lists must keep
  // to it.
  expect(Object.entries(flags).flatMap(([name, value]) => (value === true ? name : []))).toEqual(
    expected,
  );
});
