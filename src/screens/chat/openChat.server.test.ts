import {MessageDeliveryStatus, MessagesError, MessageType} from '@/api/adapters';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {editMessageState} from '@/core/state';
import {showAlert} from '@/platform/dialogs';
import {context} from '@/stores/context';
import {messageAt} from '@/stores/messages/conversation';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {openChat} from './openChat';

jest.mock('@/platform/formFile', () => jest.requireActual('@/platform/formFile/index.web'));
jest.mock('@/platform/dialogs', () => ({showAlert: jest.fn()}));

const standIn = startStandIn();
beforeAll(() => initializePersistence());

beforeEach(() => {
  signIn(standIn.server, standIn.server.control.member());
  context.messages.actions.reset();
  jest.mocked(showAlert).mockClear();
  // Cleared after the sign-in, so that a request made by it would not count.
  standIn.server.log.clear();
});

const ordinary = (userId: string) => ({userId, isAIUser: false, isOrvelChatUser: false});
const conversation = (userId: string) => context.messages.selectors.getConversation(userId);
const asked = (end: RegExp) => standIn.server.log.after().filter(({path}) => end.test(path));

const content = {uri: 'data:image/png;base64,AAAA', name: 'a.png', type: 'image/png'};
/**
 * Settles when the action calls `done`. The first test awaits it without a catch although its
 * uploads fail.
 */
const sendPhoto = (userId: string) =>
  finished(done =>
    context.messages.actions.sendMedia(
      {userId, message: {type: MessageType.Photo, content, meta: {}}},
      done,
    ),
  );

test('failed uploads leave the open chat, and stay in the others to be sent again', async () => {
  standIn.server.rule({method: 'POST', path: '/dialogs/usermedia/**', status: 500});
  // Fails before 261 is opened, so `openChat` resets this error without a word. The one alert
  // expected below is therefore that of 262, which fails while 261 is open.
  await sendPhoto('263');
  const stay = openChat(ordinary('261'));
  await sendPhoto('262');
  await until(() => !context.messages.selectors.error);
  expect(showAlert).toHaveBeenCalledTimes(1);

  // Two failures at nearly the same time share one error field, yet both messages have to leave
  // the open chat.
  await Promise.all([sendPhoto('261'), sendPhoto('261')]);
  await until(() => conversation('261')?.messagesIds.length === 0);
  stay.unsubscribe();

  // The record of the error must survive with its form data, not only the failed mark on the
  // message.
  for (const other of ['262', '263']) {
    const photo = messageAt(conversation(other) as never, 0);
    expect(photo?.deliveryStatus).toBe(MessageDeliveryStatus.Failed);
    expect(context.messages.selectors.errorsByMessageTag[photo?.tag ?? '']).toMatchObject({
      errorType: MessagesError.UploadFailed,
      mediaFormData: expect.anything(),
    });
  }
});

test('a chat that opens ends the edit of the former one, whose late end changes nothing', async () => {
  const edit = {messageTag: 'tag', messageText: 'Hello'};
  const former = openChat(ordinary('261'));
  editMessageState.setState(edit);
  const stay = openChat(ordinary('262'));
  expect(editMessageState.state).toBeUndefined();

  // Set again so that a second run of the former chat's `leave` would show: it would end this
  // edit. Opening 262 has already closed that subscription, and a closed one does not run its
  // teardown again.
  editMessageState.setState(edit);
  former.unsubscribe();
  expect(editMessageState.state).toBe(edit);
  // The answer for 262 shows that the deferred `enter` has had its turn. That of 261 finds its
  // stay closed, so no request may carry its id.
  await until(() => conversation('262')?.safeModeEnabled !== undefined);
  expect(asked(/\b261\b/)).toEqual([]);
  stay.unsubscribe();
});

test.each([
  {when: 'a person', chat: {}, safeMode: 1, game: 1},
  {when: 'a known safe mode', chat: {shouldMakeSafeModeRequest: false}, safeMode: 0, game: 1},
  {when: 'an AI companion', chat: {isAIUser: true}, safeMode: 0, game: 0},
])('what is asked for with $when', async ({chat, safeMode, game}) => {
  const stay = openChat({...ordinary('265'), ...chat});
  // The tags are asked for in all three cases and last in `enter`, so they show that the safe mode
  // branch has been passed. With `game` 0 the second condition holds at once.
  await until(() => asked(/\/tags/).length > 0 && asked(/game/).length >= game);
  expect([asked(/safemode$/).length, asked(/game/).length]).toEqual([safeMode, game]);
  stay.unsubscribe();
});
