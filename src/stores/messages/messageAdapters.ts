import {
  ApiDeliveryStatusToLocal,
  isOwnId,
  MessageDeliveryStatus,
  MessageType,
  soundMeta,
} from '@/api/adapters';
import {CardGameAction} from '@/api/enumerations';
import type {ServerMessage, ServerMessageMeta} from '@/api/records';
import {soundText} from '@/core/utilities/soundText';
import type {ChatMessage, MessageMeta} from './chatMessage';

/** The server and earlier clients write these keys in kebab case too. */
const META_KEYS = {
  isSelfie: 'is-selfie',
  isFromCamera: 'is-from-camera',
  deleteAfter: 'delete-after',
  isVideoTry: 'is-video-try',
  deletedBy: 'deleted-by',
  aspectRatio: 'aspect-ratio',
  componentsOrder: 'components-order',
  buttonTitle: 'button-title',
  buttonUrl: 'button-url',
  aiDecision: 'ai-decision',
} as const;

const VIDEO_KEYS = {isLoop: 'is-loop', hasSound: 'has-sound'} as const;

/** Adds the keys in camel case; one that is there already counts, even with null. */
const withCamelKeys = (record: Record<string, unknown>, keys: Record<string, string>) => {
  const adapted = {...record};
  for (const [key, kebabKey] of Object.entries(keys)) {
    adapted[key] = key in record ? record[key] : record[kebabKey];
  }
  return adapted;
};

export const apiMetaAdapter = (given?: ServerMessageMeta): MessageMeta => {
  const meta = soundMeta(given);
  return {
    ...withCamelKeys(meta, META_KEYS),
    ...(meta.video && {video: withCamelKeys(meta.video, VIDEO_KEYS) as MessageMeta['video']}),
  };
};

type Content = Pick<ChatMessage, 'type' | 'content'>;

const TYPES_OF_SCHEMES = new Map<string, MessageType>([
  ['photo-ai', MessageType.PhotoAI],
  ['photo', MessageType.Photo],
  ['video', MessageType.Video],
  ['sticker', MessageType.Sticker],
  ['giphy', MessageType.Gif],
]);
const SUPPORT_VIDEO = 'video:/support/media';

const contentOf = (reference: string | null | undefined, text: string): Content => {
  const plain = {type: MessageType.Text, content: soundText(text)};
  if (!reference || reference.startsWith(SUPPORT_VIDEO)) {
    return plain;
  }
  const separator = [':///', '://', ':'].find(one => reference.includes(one));
  // A GIF's path is a whole address with a separator of its own.
  const end = separator ? reference.indexOf(separator) : -1;
  const type = end > 0 ? TYPES_OF_SCHEMES.get(reference.slice(0, end)) : undefined;
  return type && separator ? {type, content: reference.slice(end + separator.length)} : plain;
};

const isPresent = (value: unknown) => value !== undefined && value !== null;

/** The server tells that a medium has disappeared by leaving its reference out. */
const hasDisappeared = ({deleteAfter, reference}: MessageMeta) =>
  isPresent(deleteAfter) && !reference;

/** A message's meta after an update; nothing leads to a medium that has disappeared. */
export const updatedMeta = (former: MessageMeta, update: MessageMeta): MessageMeta => {
  const meta = {...former, ...update};
  if (hasDisappeared(update)) {
    delete meta.reference;
  }
  return meta;
};

type Described = {meta: MessageMeta; text: string; outgoing: boolean};

/** What a message is, and what is shown of it. */
export const getType = ({meta, text, outgoing}: Described): Content => {
  const {reference, game, deletedBy} = meta;
  if (game && game.action !== CardGameAction.Answer) {
    return {type: MessageType.CardGame, content: game.text ?? ''};
  }
  const {type, content} = contentOf(reference, text);
  if (meta.isVideoTry) {
    return {type: MessageType.VideoTry, content};
  }
  // What the other member deletes on their own side stays on this one.
  if (isPresent(deletedBy) && (!outgoing || isOwnId(String(deletedBy)))) {
    return {type: MessageType.Deleted, content};
  }
  return {type: hasDisappeared(meta) ? MessageType.Disappeared : type, content};
};

export const apiMessageAdapter = (message: ServerMessage, ownId: string): ChatMessage => {
  const {id, tag, sender, recipient, status, timestamp, text, read} = message;
  const meta = apiMetaAdapter(message.meta);
  const outgoing = String(sender) === ownId;
  return {
    id,
    ...getType({meta, text, outgoing}),
    tag,
    sender,
    recipient,
    status,
    timestamp,
    meta,
    outgoing,
    placeholder: soundText(text),
    read: Boolean(read),
    needPay: Boolean(meta.tariffication?.final),
    isBlurred: Boolean(meta.tariffication?.['blurred-without-subscription']),
    reason: meta['wink-template'],
    channelMessageId: meta['channel-message-id'] as string | undefined,
    deliveryStatus: read ? MessageDeliveryStatus.Seen : ApiDeliveryStatusToLocal[status],
  };
};

/** Realtime events tell the time in seconds. */
export const wsMessageAdapter = (message: ServerMessage, ownId: string) =>
  apiMessageAdapter({...message, timestamp: message.timestamp * 1000}, ownId);
