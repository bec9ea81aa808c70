import {renderHook} from '@testing-library/react-native';
import {CardGameAction} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import type {RouteParams} from '@/navigation/routeParams';
import {cardGameState} from '@/services/cardGame/cardGameState';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {signIn, signOut} from '../../../../test/member';
import {startStandIn, until} from '../../../../test/standIn';
import {useSendMessageActions} from './useSendMessageActions';

const standIn = startStandIn();
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
const onSentCallback = jest.fn();
const delivery = {safeModeEnabled: false, onSentCallback};
beforeAll(() => initializePersistence());
afterEach(signOut);

type Chat = Omit<Parameters<typeof useSendMessageActions>[0], 'userId'>;
type Send = ReturnType<typeof useSendMessageActions>;

const openChat = async (chat: Chat = {}, tags = {}) => {
  const {control, log} = standIn.server;
  signIn(standIn.server, control.member({name: 'Tom', gender: 'mal', balance: 900, tags}));
  const userId = control.member({gender: 'fem'}).id;
  await finished(done => context.user.profile.actions.get(done));
  await finished(done => context.user.tags.actions.fetchUserTags({reload: true}, done));
  jest.clearAllMocks();
  log.clear();
  const {result} = await renderHook(() => useSendMessageActions({userId, name: 'Eve', ...chat}));
  const listed = () => context.messages.selectors.getConversation(userId)?.messagesIds ?? [];
  return {send: result.current, userId, listed};
};

const posted = () =>
  standIn.server.log
    .after()
    .filter(({method, path}) => method === 'POST' && path.startsWith('/dialogs/messages/'))
    .map(({body}) => body as {text: string; reference?: string; meta: object});

const photo = {
  uri: require.resolve('../../../../server/media/clips/evening.jpg'),
  type: 'image/jpeg',
};
const film = {uri: photo.uri.replace('.jpg', '.mp4')};
const video = {isLoop: true, hasSound: false, duration: 4000};
const gif = {gifUrl: 'https://gifs.test/a.gif', aspectRatio: 1.5};
const sendText = (send: Send) => send.sendText({...delivery, text: ' hello\n'});
const sendSticker = (send: Send) => send.sendSticker({...delivery, sticker: 'pack__happy_cat'});
const sendGif = (send: Send) => send.sendGif({...delivery, ...gif, gifTitle: 'Wave'});
const sendPhoto = (send: Send) => send.sendMedia({...delivery, media: photo});
const sendVideoTry = (send: Send) => send.sendText({...delivery, text: 'Video', isVideoTry: true});
const outdated = (kind: string) =>
  `Tom has sent you a ${kind}, but you can’t see it due to your outdated app version. Update your app to check it out!`;
const STICKER = 'sticker:///pack__happy_cat';
const GIF = {reference: `giphy:///${gif.gifUrl}`, meta: {aspectRatio: 1.5}};

test.each([
  {what: 'a text', run: sendText, body: {text: 'hello', meta: {}}},
  {
    what: 'a flash message',
    run: (send: Send) => send.sendText({...delivery, text: 'hi', isFlashMessage: true}),
    body: {text: 'hi', meta: {isFlashMessage: true}},
  },
  {what: 'a video try', run: sendVideoTry, body: {text: 'Video', meta: {isVideoTry: true}}},
  {
    what: 'a sticker',
    run: sendSticker,
    body: {text: outdated('sticker'), reference: STICKER, meta: {}},
  },
  {
    what: 'a sticker for a companion',
    isAIUser: true,
    run: sendSticker,
    body: {text: 'Tom sent you a sticker "happy cat"', reference: STICKER, meta: {}},
  },
  {what: 'a GIF', run: sendGif, body: {text: outdated('gif'), ...GIF}},
  {
    what: 'a GIF for a companion',
    isAIUser: true,
    run: sendGif,
    body: {text: 'Tom sent you a gif "Wave"', ...GIF},
  },
  {
    what: 'a photo',
    run: sendPhoto,
    body: {
      text: '',
      reference: expect.stringMatching(/^photo:\/\/\/./),
      meta: {isSelfie: false, isFromCamera: false, deleteAfter: null},
    },
  },
  {
    what: 'a file without a type, shown once',
    run: (send: Send) => send.sendMedia({...delivery, media: film, video, deleteAfter: 0}),
    body: {
      text: '',
      reference: expect.stringMatching(/^video:\/\/\/./),
      meta: {isSelfie: false, isFromCamera: false, deleteAfter: 0, video},
    },
  },
])('$what is posted', async ({isAIUser, run, body}) => {
  const {send} = await openChat({isAIUser});
  run(send);
  expect(onSentCallback).toHaveBeenCalledTimes(1);
  await until(() => posted().length > 0);
  expect(posted()).toEqual([{tag: expect.any(String), instant: 1, ...body}]);
});

test('a video that safe mode has held back does not answer the card, the next message does', async () => {
  const {send, userId} = await openChat();
  cardGameState.resetState(userId);
  const meta = {game: {action: CardGameAction.Send}};
  const card = {outgoing: true, meta} as ChatMessage;
  cardGameState.updateState(userId, {status: 'active', lastCardGameMessage: card});
  [sendVideoTry, sendText].forEach(run => run(send));
  await until(() => posted().length === 2);
  expect(posted()).toMatchObject([
    {text: 'Video', meta: {isVideoTry: true}},
    {text: 'hello', meta: {game: {action: 'answer'}}},
  ]);
  expect(posted()[0]?.meta).not.toHaveProperty('game');
});

test('a hidden account sends nothing, except to a companion', async () => {
  const {send} = await openChat({isLastFreeMessage: true}, {hidden: true});
  [sendText, sendSticker, sendGif, sendPhoto, sendVideoTry].forEach(run => run(send));
  send.editMessage({...delivery, userId: '1', messageTag: '1_1', content: 'new'});
  expect(navigate.mock.calls).toEqual(Array(6).fill(['UnhideAccountModal']));
  expect(onSentCallback).not.toHaveBeenCalled();

  sendText((await openChat({isAIUser: true}, {hidden: true})).send);
  await until(() => posted().length === 1);
});

test('the last free message waits for its warning and is then sent once', async () => {
  const {send} = await openChat({isLastFreeMessage: true});
  send.sendText({...delivery, text: ' \n'});
  expect(navigate).not.toHaveBeenCalled();

  const onCancelSendCallback = jest.fn();
  send.sendMedia({...delivery, media: photo, onCancelSendCallback});
  sendText(send);
  const [ofPhoto, ofText] = navigate.mock.calls.map(
    ([, params]) => params as RouteParams['LastFreeMessageModal'],
  );
  expect(ofPhoto).toMatchObject({name: 'Eve', onCancel: onCancelSendCallback});
  expect(onSentCallback).not.toHaveBeenCalled();

  ofText?.onSend();
  ofText?.onSend();
  sendVideoTry(send);
  await until(() => posted().length >= 2);
  expect(
    posted()
      .map(({text}) => text)
      .sort(),
  ).toEqual(['Video', 'hello']);

  await openChat();
  ofPhoto?.onSend();
  expect(onSentCallback).not.toHaveBeenCalled();
});

test('a photo whose upload broke off stays in the chat and goes out once when sent again', async () => {
  const {send, userId, listed} = await openChat();
  const {selectors, actions} = context.messages;
  standIn.server.rule({method: 'POST', path: '/dialogs/usermedia/**', drop: true, times: 1});
  sendPhoto(send);
  await until(() => selectors.errorsByMessageTag[listed()[0] ?? '']);
  expect(posted()).toEqual([]);

  const message = selectors.getConversation(userId)?.messages.get(listed()[0] ?? '');
  await finished(done => message && actions.resendMessage({userId, message}, done));
  expect(posted()).toHaveLength(1);
  expect(listed()).toHaveLength(1);
});
