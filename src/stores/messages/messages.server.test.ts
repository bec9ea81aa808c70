import {MessageDeliveryStatus, MessagesError, MessageType} from '@/api/adapters';
import {LoadState} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {finished} from '@/core/flux';
import {resetMemberValues} from '@/core/state/memberValues';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import type {ChatMessage} from './chatMessage';

// There is no phone here to read the file, so the form is made as in a browser.
jest.mock('@/platform/formFile', () => jest.requireActual('@/platform/formFile/index.web'));

const standIn = startStandIn();

/**
 * The pattern takes only a path that ends in two numeric ids, so uploads under /dialogs/usermedia
 * do not count. Attempts count, not successes: a request that a rule fails or leaves unanswered is
 * in the log too.
 */
const posts = () =>
  standIn.server.log
    .after()
    .filter(({method, path}) => method === 'POST' && /^\/dialogs\/messages\/\d+:\d+$/.test(path));

/** What the chat shows, newest first. */
const shown = (userId: string): ChatMessage[] => {
  // A chat that the store does not know yet gives an empty list, so `until` can poll before the
  // first message is there.
  const {messages, messagesIds = []} = context.messages.selectors.getConversation(userId) ?? {};
  return messagesIds.map(tag => messages?.get(tag) as ChatMessage);
};
const text = (content: string) => ({type: MessageType.Text, content});

/** Two members; the first is signed in. */
const meet = () => {
  // The balance pays for the first member's messages; the test of unpaid ones starts from 0
  // instead. The log is cleared last, so that `posts` counts from here on and not what signing in
  // has asked for.
  const {control} = standIn.server;
  const me = control.member({balance: 1000});
  const other = control.member({gender: 'mal'});
  signIn(standIn.server, me);
  context.messages.actions.reset();
  standIn.server.log.clear();
  return {me: me.id, other: other.id};
};

test('two messages at once get tags of their own and arrive once each, in order', async () => {
  const {me, other} = meet();
  const {sendMessage} = context.messages.actions;
  // Only the first POST is held back, for 100 ms. If the second message did not wait for it, the
  // server would get 'two' before 'one', and its page would come out the other way round.
  standIn.server.rule({method: 'POST', path: '/dialogs/messages/*', delayMs: 100, times: 1});
  sendMessage({userId: other, message: text('one')});
  sendMessage({userId: other, message: text('two')});
  await until(() => shown(other).length === 2 && shown(other).every(({isLocal}) => !isLocal));
  expect(shown(other).map(({content}) => content)).toEqual(['two', 'one']);
  expect(standIn.server.world.dialogs.page(other, me).map(({text}) => text)).toEqual([
    'two',
    'one',
  ]);
  // Messages are kept by tag, so with a shared tag the second one would have taken the first one's
  // place.
  expect(new Set(posts().map(({body}) => (body as {tag: string}).tag)).size).toBe(2);
  expect(shown(other)[0]).toMatchObject({
    outgoing: true,
    deliveryStatus: MessageDeliveryStatus.Delivered,
  });
  const tracked = () =>
    standIn.server.log.after().filter(({path}) => path === '/redevu/Orvel_Chat_message_sent');
  await until(() => tracked().length === 2);
  expect(tracked()[0]?.body).toMatchObject({chat_id: `${me}:${other}`, payment_required: false});
});

test('a chat is read page after page, follows the other member and shrinks when it is left', async () => {
  const {me, other} = meet();
  const {world, control} = standIn.server;
  world.dialogs.seed(me, other, 65);
  const {fetchMessages, readAllIncomingUnreadMessages} = context.messages.actions;
  const screen = context.messages.selectors.getConversation$(other).subscribe();
  // Of 65 seeded messages the pages bring 30, 30 and 5. The last is shorter than a page, which is
  // how fetchPage knows that all are loaded.
  for (const listed of [30, 60, 65]) {
    await completed(done => fetchMessages({userId: other, omit: shown(other).length}, done), 2);
    expect(shown(other)).toHaveLength(listed);
  }
  expect(context.messages.selectors.getConversation(other)).toMatchObject({
    allMessagesLoaded: true,
    isLoading: false,
  });
  const times = shown(other).map(({timestamp}) => timestamp);
  // Sorting works in place, so it gets a copy; otherwise the list would be compared with itself
  // and pass in any order.
  expect(times).toEqual([...times].sort((a, b) => b - a));

  control.act({member: other, does: 'write', to: me, text: 'Are you there?'});
  // The event arrives within `act`, so nothing has to be awaited here.
  expect(shown(other)[0]).toMatchObject({content: 'Are you there?', outgoing: false, read: false});
  readAllIncomingUnreadMessages({userId: other});
  expect(shown(other)[0]).toMatchObject({read: true});
  // The chat shows the message as read at once, while the server hears of it only by a request,
  // hence the wait.
  await until(() => world.dialogs.page(me, other, 0, 1)[0]?.read);

  // The subscription stands for the open chat. Once it ends, the list falls back to one page of
  // 30, and `allMessagesLoaded` has to fall with it: the 36 older messages are no longer listed
  // and must be fetchable again.
  screen.unsubscribe();
  await until(() => shown(other).length === 30);
  expect(context.messages.selectors.getConversation(other)?.allMessagesLoaded).toBe(false);
});

test('a chat whose first request gets lost does not stay blank until that times out', async () => {
  const {me, other} = meet();
  standIn.server.control.chat(me, other, 3);
  // The rule swallows one request and no more, so the three messages can only come from a further
  // request that the store makes by itself. The test's limit is raised to 20 seconds to leave room
  // for that.
  standIn.server.rule({method: 'GET', path: '/dialogs/messages/*', silent: true, times: 1});
  context.messages.actions.fetchMessages({userId: other});
  await until(() => shown(other).length > 0);
  expect(shown(other)).toHaveLength(3);
}, 20_000);

test('what either member changes shows in the chat', async () => {
  const {me, other} = meet();
  const {world, control} = standIn.server;
  const {sendMessage, editMessage, deleteMessage, deleteAllMessages} = context.messages.actions;
  sendMessage({userId: other, message: text('Helo')});
  control.act({member: other, does: 'write', to: me, text: 'Hi'});
  control.act({member: other, does: 'write', to: me, text: 'Look', meta: {deleteAfter: 0}});
  // Waiting for the server's form matters: until then the own message is local, and the server may
  // not have anything to edit or delete.
  await until(() => shown(other).length === 3 && shown(other).every(({isLocal}) => !isLocal));
  const own = shown(other).find(({outgoing}) => outgoing) as ChatMessage;
  const incoming = shown(other).find(({content}) => content === 'Hi') as ChatMessage;

  await completed(done =>
    editMessage({userId: other, messageTag: own.tag, content: 'Hello'}, done),
  );
  expect(world.dialogs.page(other, me).find(({tag}) => tag === own.tag)?.text).toBe('Hello');
  expect(shown(other).find(({tag}) => tag === own.tag)).toMatchObject({
    content: 'Hello',
    meta: {edited: true},
  });

  world.dialogs.edit(other, me, Number(incoming.id), 'Hi there');
  expect(shown(other).find(({tag}) => tag === incoming.tag)).toMatchObject({
    content: 'Hi there',
    meta: {edited: true},
  });
  // What the other member deletes for themselves stays in the own chat.
  world.dialogs.delete(other, me, Number(own.id));
  world.dialogs.delete(other, me, Number(incoming.id));
  expect(shown(other).find(({tag}) => tag === own.tag)?.type).toBe(MessageType.Text);
  // The same deleter has two effects in getType: an incoming message counts as deleted whoever
  // deleted it, an outgoing one only if that was the member.
  expect(shown(other).find(({tag}) => tag === incoming.tag)?.type).toBe(MessageType.Deleted);
  await completed(done => deleteMessage({userId: other, messageTag: own.tag}, done));
  expect(shown(other).find(({tag}) => tag === own.tag)?.type).toBe(MessageType.Deleted);

  await completed(done => deleteAllMessages({userId: other}, done));
  expect(shown(other)).toEqual([]);
  expect(world.dialogs.page(me, other)).toEqual([]);
});

test('a message that fails says so and goes out with the next try', async () => {
  const {other} = meet();
  const {sendMessage, resendMessage} = context.messages.actions;
  // Without `times` the rule holds until the returned function is called, so whatever is tried
  // before `back()` fails as well.
  const back = standIn.server.rule({method: 'POST', path: '/dialogs/messages/*', status: 500});
  sendMessage({userId: other, message: text('Hello')});
  await until(() => context.messages.selectors.error);
  back();
  const {Failed, Sent, Delivered} = MessageDeliveryStatus;
  const message = shown(other)[0] as ChatMessage;
  expect(message).toMatchObject({deliveryStatus: Failed, status: Failed});
  expect(context.messages.selectors.errorsByMessageTag[message.tag]?.errorType).toBe(
    MessagesError.SendMessageFailed,
  );

  // The message goes back in with its tag, so the retry takes over the listed entry and its error
  // instead of adding a second entry. Its status returns to Sent at once, before the server has
  // answered.
  resendMessage({userId: other, message});
  expect(shown(other)[0]?.deliveryStatus).toBe(Sent);
  await until(() => shown(other)[0]?.deliveryStatus === Delivered);
  expect(shown(other)).toHaveLength(1);
  expect(context.messages.selectors.errorsByMessageTag).toEqual({});
});

test('a message whose answer was lost counts as sent once the server sends it back', async () => {
  const {me, other} = meet();
  // The failing answer comes 40 ms late, which leaves room for the event to overtake it. The rule
  // has no `times`, so it holds for both sends below.
  standIn.server.rule({
    method: 'POST',
    path: `/dialogs/messages/${me}:${other}`,
    status: 504,
    delayMs: 40,
  });
  const send = () => context.messages.actions.sendMessage({userId: other, message: text('Hello')});
  // Plays a server that has taken the message although its answer says otherwise. The tag has to
  // be that of the listed message, as it is all that links the two.
  const deliver = (tag: string) =>
    standIn.server.world.dialogs.post(standIn.server.world.member(me), other, {tag, text: 'Hello'});
  send();
  await until(() => shown(other).length === 1);
  deliver(shown(other)[0]?.tag ?? '');
  // 80 ms outlast the 40 ms of the answer, so the failure has come in by now. It must neither show
  // as an error nor cause a second POST.
  await new Promise(resolve => setTimeout(resolve, 80));
  expect(posts()).toHaveLength(1);
  expect(context.messages.selectors.error).toBeUndefined();

  send();
  // This time the failure comes first and is shown; the event that follows has to take the error
  // away again.
  await until(() => context.messages.selectors.error);
  deliver(shown(other)[0]?.tag ?? '');
  expect(shown(other)).toMatchObject([{status: 1}, {status: 1}]);
  expect(context.messages.selectors.errorsByMessageTag).toEqual({});
});

test('an unpaid message is sent again with what belongs to it', async () => {
  const {control, world} = standIn.server;
  const me = control.member({gender: 'mal', balance: 0});
  const other = control.member().id;
  signIn(standIn.server, me);
  const {sendMessage, resendMessage, resetError} = context.messages.actions;
  const meta = {isFlashMessage: true, deleteAfter: 5000};
  sendMessage({userId: other, message: {type: MessageType.Photo, content: 'a.jpg', meta}});
  await until(() => context.messages.selectors.error === MessagesError.PaymentRequired);
  const message = shown(other)[0] as ChatMessage;
  expect(message.deliveryStatus).toBe(MessageDeliveryStatus.Unpaid);
  resetError();

  control.change(me.id, {balance: 1000});
  resendMessage({userId: other, message});
  await until(() => shown(other)[0]?.deliveryStatus === MessageDeliveryStatus.Delivered);
  expect(world.dialogs.page(other, me.id)[0]).toMatchObject({
    meta: {...meta, reference: 'photo:///a.jpg'},
  });
});

test('nothing of a member is sent or listed once another one has signed in', async () => {
  const {other} = meet();
  const {sendMessage, fetchMessages} = context.messages.actions;
  standIn.server.rule({path: '/null', delayMs: 50, times: 1});
  // The answer is held back for 50 ms, so that the change of member falls between request and
  // answer. The 150 ms below give anything late the time to show up.
  standIn.server.rule({path: '/dialogs/messages/*', delayMs: 50, times: 1});
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 3_600_000);
  const listed = jest.fn();
  sendMessage({userId: other, message: text('from the first')});
  fetchMessages({userId: other}, listed);
  const next = standIn.server.control.member();
  signIn(standIn.server, next);
  context.messages.actions.reset();
  await new Promise(resolve => setTimeout(resolve, 150));
  expect(posts()).toEqual([]);
  // The caller still hears that the fetch is over, exactly once, although its messages are
  // dropped.
  expect(listed).toHaveBeenCalledTimes(1);
  expect(context.messages.store.getState().users).toEqual({});
});

test('safe mode holds back what has a stop phrase, and nothing else', async () => {
  const {other} = meet();
  standIn.server.rule({
    path: '/users/dialogs/safemode/config',
    status: 200,
    body: {stopWords: ['cash']},
    times: 1,
  });
  await completed(context.constants.actions.fetchDialogStopWords, 2);
  const {sendMessage, resendMessage, resetError} = context.messages.actions;
  const send = (content: string, safeModeEnabled = true) =>
    completed(done => sendMessage({userId: other, message: text(content), safeModeEnabled}, done));
  // A phrase has to match a whole word: 'cash' does not hold back 'cashmere', but it does hold
  // back 'Cash?', whatever the capital and the question mark.
  await send('cashmere');
  await send('Cash?');
  await until(() => context.messages.selectors.error);
  expect(context.messages.selectors.error).toBe(MessagesError.ExplicitContent);
  await until(() => posts().length === 1);
  expect(posts()).toMatchObject([{body: {text: 'cashmere'}}]);

  resetError();
  resendMessage({userId: other, message: shown(other)[0] as ChatMessage, safeModeEnabled: false});
  await send('cash', false);
  // 'cashmere', then the resent 'Cash?' and 'cash': with safe mode off, the last two go out
  // unchecked.
  await until(() => posts().length === 3);
  expect(context.messages.selectors.errorsByMessageTag).toEqual({});
});

describe('before the stop phrases have arrived', () => {
  const PHRASES = '/users/dialogs/safemode/config';
  const errors = () =>
    Object.values(context.messages.selectors.errorsByMessageTag).map(({errorType}) => errorType);
  const send = (userId: string, content: string) =>
    context.messages.actions.sendMessage({userId, message: text(content), safeModeEnabled: true});

  // The phrases stay in the store from one test to the next. Both the list and its load state go
  // back, as a state of "loaded" with an empty list would let every text pass.
  beforeEach(() =>
    context.constants.store.setState({
      dialogStopWords: [],
      dialogStopWordsLoadState: LoadState.Initial,
    }),
  );

  test('texts show at once and wait for them', async () => {
    const {other} = meet();
    standIn.server.rule({path: PHRASES, delayMs: 500, times: 1});
    ['one', 'cash', 'two'].forEach(content => send(other, content));
    await until(() => shown(other).length === 3);
    await until(() => posts().length >= 2);
    // The text in the middle is held back without blocking the one behind it, and the other two
    // keep their order.
    expect(posts()).toMatchObject([{body: {text: 'one'}}, {body: {text: 'two'}}]);
    expect(errors()).toEqual([MessagesError.ExplicitContent]);
  });

  test('a text is not delivered while they fail, and is checked when it is sent again', async () => {
    const {other} = meet();
    standIn.server.rule({path: PHRASES, status: 500, times: 1});
    send(other, 'cash');
    // Waits for either outcome, so that a text that slipped through fails the next line at once
    // instead of running into the time limit.
    await until(() => errors().length + posts().length > 0);
    expect(errors()).toEqual([MessagesError.SendMessageFailed]);

    const again = {userId: other, message: shown(other)[0] as ChatMessage, safeModeEnabled: true};
    // The failing rule was good for one request, so this time the phrases arrive and the text is
    // really checked.
    await finished(done => context.messages.actions.resendMessage(again, done));
    expect(errors()).toEqual([MessagesError.ExplicitContent]);
    expect(posts()).toEqual([]);
  });

  test('an edit fails and has them fetched', async () => {
    const {other} = meet();
    // Sent without safe mode, so that this message does not fetch the phrases and the edit still
    // finds none.
    context.messages.actions.sendMessage({userId: other, message: text('cake')});
    // An empty list passes the first half, since undefined is not true; the second half makes sure
    // that there is a message.
    await until(() => shown(other)[0]?.isLocal !== true && shown(other)[0]);
    const messageTag = shown(other)[0]?.tag ?? '';
    const edit = {userId: other, messageTag, content: 'cash', safeModeEnabled: true};
    await expect(
      finished(done => context.messages.actions.editMessage(edit, done)),
    ).rejects.toThrow('cannot be checked');
    // Unlike a new text, an edit does not wait for the phrases: it fails at once, but leaves them
    // loading for the next try.
    await until(() => context.constants.selectors.dialogStopWords.length > 0);
    expect(shown(other)[0]?.content).toBe('cake');
  });
});

const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

test('a photo is uploaded, checked and posted; each failure can be tried again', async () => {
  const {me, other} = meet();
  const uri = `data:image/png;base64,${PIXEL}`;
  const {sendMedia, resendMessage, resetError} = context.messages.actions;
  const photo = {type: MessageType.Photo, content: {uri, name: 'a.png', type: 'image/png'}};
  standIn.server.rule({method: 'POST', path: '/dialogs/usermedia/**', status: 500, times: 1});
  sendMedia({userId: other, message: {...photo, meta: {isSelfie: true, deleteAfter: null}}});
  await until(() => context.messages.selectors.error === MessagesError.UploadFailed);
  const failed = shown(other)[0] as ChatMessage;
  // `_source` keeps the file's address on this device, without which the photo could not be
  // uploaded again.
  expect(failed).toMatchObject({_source: uri, deliveryStatus: MessageDeliveryStatus.Failed});

  // The upload rule is used up, so the resend gets as far as the check, which finds no face on a
  // selfie. The check comes before the post, so nothing may have been posted.
  standIn.server.rule({
    path: `/media/${me}/recognitions`,
    status: 200,
    body: {adult: false, hasFace: false},
    times: 1,
  });
  resetError();
  resendMessage({userId: other, message: failed});
  await until(() => context.messages.selectors.error === MessagesError.NoFace);
  expect(posts()).toEqual([]);

  sendMedia({userId: other, message: {...photo, meta: {deleteAfter: 5000}}});
  // The content stays empty until the upload has given the photo its name, so it marks the end of
  // the upload.
  await until(() => shown(other)[0]?.content);
  const [sent] = shown(other);
  expect(sent).toMatchObject({type: MessageType.Photo, _source: uri, meta: {deleteAfter: 5000}});
  expect(posts()).toMatchObject([{body: {text: '', reference: `photo:///${sent?.content}`}}]);
  expect(context.messages.selectors.uploadProgress[sent?.tag ?? '']?.loaded).toBeGreaterThan(0);
});

test('a text waits for the one before, but not for long, an upload or another member', async () => {
  const {other} = meet();
  const {sendMedia, sendMessage} = context.messages.actions;
  const content = {uri: `data:image/png;base64,${PIXEL}`, name: 'a.png', type: 'image/png'};
  /** Tells how long the text has waited. */
  const send = async (words: string) => {
    // Measures from the press to the request, not to the answer, because some of these requests
    // never get one.
    const start = Date.now();
    const before = posts().length;
    sendMessage({userId: other, message: text(words)});
    await until(() => posts().length > before);
    return Date.now() - start;
  };
  // Three requests stay unanswered: the upload, 'one' and 'two'. So 'one' must not wait for the
  // upload, 'two' waits for 'one' but gives up after a while, and 'three' must not wait for the
  // former member's 'two'.
  standIn.server.rule({method: 'POST', path: '/dialogs/**', silent: true, times: 3});
  sendMedia({userId: other, message: {type: MessageType.Photo, content, meta: {}}});
  await until(() => standIn.server.log.after().some(({path}) => path.includes('usermedia')));
  expect(await send('one')).toBeLessThan(1500);
  expect(await send('two')).toBeGreaterThan(2500);
  signIn(standIn.server, standIn.server.control.member({balance: 1000}));
  resetMemberValues();
  expect(await send('three')).toBeLessThan(1500);
});

test('a second press on "send again" sends nothing more', async () => {
  const {other} = meet();
  const {sendMedia, resendMessage} = context.messages.actions;
  const content = {uri: `data:image/png;base64,${PIXEL}`, name: 'a.png', type: 'image/png'};
  standIn.server.rule({method: 'POST', path: '/dialogs/usermedia/**', status: 500, times: 1});
  sendMedia({userId: other, message: {type: MessageType.Photo, content, meta: {}}});
  await until(() => context.messages.selectors.error);
  // Both presses hand over the same failed form, so the second can be told from the first only by
  // what the store itself knows by then.
  const again = {userId: other, message: shown(other)[0] as ChatMessage};
  resendMessage(again);
  resendMessage(again);
  await until(() => shown(other)[0]?.content);
  expect(posts()).toMatchObject([{body: {reference: `photo:///${shown(other)[0]?.content}`}}]);
});

test('nothing leads to a photo that has disappeared', () => {
  const {me, other} = meet();
  const {dialogs} = standIn.server.world;
  const photo = {text: '', reference: 'photo:///a.jpg', meta: {deleteAfter: 0}};
  // A `deleteAfter` of 0 alone does not hide the photo: as long as there is a reference, getType
  // still says Photo. The key has to be gone afterwards, as one that is merely undefined would
  // count as a property.
  dialogs.disappear(me, other, Number(dialogs.write(other, me, photo).id));
  expect(shown(other)[0]?.type).toBe(MessageType.Disappeared);
  expect(shown(other)[0]?.meta).not.toHaveProperty('reference');
});

test('a message that is seen while its edit is on the way stays seen', async () => {
  const {me, other} = meet();
  const {dialogs} = standIn.server.world;
  const {id, tag} = dialogs.write(me, other, {text: 'Helo'});
  const edit = {userId: other, messageTag: tag, content: 'Hello'};
  // Not awaited yet, so that the reading falls between the edit's request and its answer. An
  // answer that still describes the message as unread must not undo Seen.
  const editing = completed(done => context.messages.actions.editMessage(edit, done));
  dialogs.read(other, me, Number(id));
  await editing;
  expect(shown(other)).toMatchObject([
    {content: 'Hello', deliveryStatus: MessageDeliveryStatus.Seen},
  ]);
});

test.each([{above: 0}, {above: 40}])(
  'an edit whose answer and event are lost has not failed, with $above newer messages',
  async ({above}) => {
    const {me, other} = meet();
    const {dialogs} = standIn.server.world;
    const {tag} = dialogs.write(me, other, {text: 'Helo'});
    // With 40 messages above it, the edited one is beyond the newest page of 30, so looking
    // through that page alone would not find it.
    for (let n = 1; n <= above; n += 1) {
      dialogs.write(other, me, {text: `Line ${n}`});
    }
    // From here on no event reaches the store, while the messages written above have already
    // arrived. With the answer broken off as well, the store has to ask the server what became of
    // the edit.
    const hear = jest.spyOn(realtimeEvents, 'emit').mockReturnValue(undefined as never);
    standIn.server.rule({method: 'PATCH', path: '/dialogs/messages/**', breakAfter: 0, times: 1});
    const edit = {userId: other, messageTag: tag, content: 'Hello'};
    const error = await completed(done => context.messages.actions.editMessage(edit, done));
    hear.mockRestore();
    expect(error).toBeUndefined();
    expect(shown(other).at(-1)).toMatchObject({content: 'Hello', meta: {edited: true}});
  },
);

test('a message that crosses the news of the own one being read stays unread', async () => {
  const {me, other} = meet();
  const {dialogs} = standIn.server.world;
  dialogs.seed(me, other, 1);
  context.contacts.actions.reset();
  await completed(context.contacts.actions.fetchContacts, 2);
  const {id} = dialogs.write(me, other, {text: 'Bye'});
  dialogs.write(other, me, {text: 'Wait!'});
  dialogs.read(other, me, Number(id));
  // The seeded message is missing because no page was fetched: the chat holds only what events
  // have brought.
  expect(shown(other)).toMatchObject([
    {content: 'Wait!', read: false},
    {content: 'Bye', deliveryStatus: MessageDeliveryStatus.Seen},
  ]);
  expect(context.contacts.selectors.unreadMessages).toBe(1);
});

describe('a new message stands above all others', () => {
  /** As the realtime channel tells it: in whole seconds. */
  const arrive = (sender: string, recipient: string, second: number, content: string, meta = {}) =>
    realtimeEvents.emit(WsEventType.Message, {
      id: 1,
      tag: content,
      sender,
      recipient,
      read: false,
      status: 1,
      timestamp: second,
      text: content,
      meta,
    });
  const contents = (userId: string) => shown(userId).map(({content}) => content);

  test('an answer, although the clock of the device is a little behind', async () => {
    const {me, other} = meet();
    // The question is one to two seconds ahead of the device: at 10.2 s it is dated 12 s. By its
    // own clock the answer would land below it.
    arrive(other, me, Math.ceil(Date.now() / 1000) + 1, 'question');
    await completed(done =>
      context.messages.actions.sendMessage({userId: other, message: text('answer')}, done),
    );
    expect(contents(other)).toEqual(['answer', 'question']);
    await until(() => shown(other).every(({isLocal}) => !isLocal));
    // The server's form of the answer carries a time of its own. It differs from the listed one by
    // less than the leeway, so the message keeps its place.
    expect(contents(other)).toEqual(['answer', 'question']);
  });

  test('the second reply of an AI companion, and what follows it', async () => {
    const {me, other} = meet();
    const second = Math.floor(Date.now() / 1000);
    arrive(other, me, second, 'first', {type: 'botMessage'});
    // Both replies get the same time, the second plus the same delay, so only their arrival can
    // put this one on top.
    arrive(other, me, second, 'second', {type: 'botMessage'});
    await until(() => shown(other).length === 2);
    // It has no delay, so its time is behind the replies, by about 1.5 s with the usual delay.
    // That is within the leeway of 2 s plus the delay, so it counts as new and goes on top.
    arrive(me, other, second, 'thanks');
    // 60 s are far beyond the leeway, so this one counts as missed and keeps its own time, below
    // the others.
    arrive(other, me, second - 60, 'missed');
    expect(contents(other)).toEqual(['thanks', 'second', 'first', 'missed']);
  });
});
