/*
 * Turns server messages into chat messages and checks what comes out: type and content, delivery
 * status, and which spelling of a meta key counts. The cases vary a few fields of one text that 9
 * has sent to 7. Type and status are read from apiMessageAdapter's result, keys from
 * apiMetaAdapter alone.
 */
import {MessageDeliveryStatus, MessageType} from '@/api/adapters';
import type {ServerMessage, ServerMessageMeta} from '@/api/records';
import {prepareContext} from '@/stores/rootContext';
import {context} from '../context';
import {apiMessageAdapter, apiMetaAdapter} from './messageAdapters';

prepareContext();

const ME = '7';
const OTHER = '9';
const message = (fields: Partial<ServerMessage>) =>
  ({id: 1, tag: '9_1', sender: OTHER, recipient: ME, text: 'text', ...fields}) as ServerMessage;

// The `ownId` argument settles only whether a message is outgoing. isOwnId gets nothing but the
// deleter's id, so the signed-in member has to be the same 7.
beforeEach(() => context.identity.actions.actualize({id: ME}));

const {Text, Photo, PhotoAI, Sticker, Gif, CardGame, Deleted, Disappeared, VideoTry} = MessageType;

type Case = {
  meta: ServerMessageMeta;
  type: MessageType;
  content?: string;
  sender?: string;
};
test.each<Case>([
  {meta: {reference: 'photo:///abc.jpg'}, type: Photo, content: 'abc.jpg'},
  {meta: {reference: 'photo-ai:/a/b'}, type: PhotoAI, content: '/a/b'},
  {meta: {reference: 'sticker:///12'}, type: Sticker, content: '12'},
  {meta: {reference: 'giphy:///https://g.test/1.gif'}, type: Gif, content: 'https://g.test/1.gif'},
  {meta: {reference: 'video:/support/media/1'}, type: Text},
  {meta: {reference: 'unknown:///1'}, type: Text},
  {meta: {reference: 'constructor:///1'}, type: Text},
  {meta: {'delete-after': 0}, type: Disappeared},
  {meta: {deleteAfter: 0, reference: 'photo:///a'}, type: Photo, content: 'a'},
  {meta: {deleteAfter: null}, type: Text},
  {meta: {deletedBy: OTHER}, type: Deleted},
  {meta: {deletedBy: ME}, type: Deleted, sender: ME},
  {meta: {deletedBy: OTHER}, type: Text, sender: ME},
  {meta: {deletedBy: OTHER, isVideoTry: true}, type: VideoTry},
  {meta: {game: {action: 'start'}}, type: CardGame, content: ''},
  {meta: {game: {action: 'answer'}}, type: Text},
])('$meta from $sender is a message of type $type', ({meta, type, content = 'text', sender}) =>
  expect(apiMessageAdapter(message({meta, ...(sender && {sender})}), ME)).toMatchObject({
    type,
    content,
  }),
);

// `read` outranks the status, and a status without a local counterpart gives undefined instead of
// throwing.
test.each([
  {fields: {read: true, status: 3}, deliveryStatus: MessageDeliveryStatus.Seen},
  {fields: {read: false, status: 0}, deliveryStatus: MessageDeliveryStatus.Sent},
  {fields: {status: 2}, deliveryStatus: MessageDeliveryStatus.Unpaid},
  {fields: {status: 8}, deliveryStatus: undefined},
])('$fields shows as $deliveryStatus', ({fields, deliveryStatus}) =>
  expect(apiMessageAdapter(message(fields as Partial<ServerMessage>), ME).deliveryStatus).toBe(
    deliveryStatus,
  ),
);

// Presence decides, not the value: `isVideoTry: null` stays null although the kebab key says true.
// Without a video no `video` key is added at all.
test('keys in camel case win over those in kebab case, even with null', () => {
  const meta = apiMetaAdapter({
    'is-selfie': false,
    isSelfie: true,
    isVideoTry: null,
    'is-video-try': true,
    video: {'is-loop': true} as never,
  } as unknown as ServerMessageMeta);
  expect(meta).toMatchObject({isSelfie: true, isVideoTry: null, video: {isLoop: true}});
  expect(apiMetaAdapter(undefined)).not.toHaveProperty('video');
});
