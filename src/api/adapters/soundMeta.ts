import {soundAspectRatio} from '@/core/utilities/mediaTags';
import {soundText} from '@/core/utilities/soundText';
import type {ServerChannelMessage, ServerMessageMeta} from '../records';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Only these can be drawn, or made a text or a number, without fail. */
const isPlain = (value: unknown) => value === null || typeof value !== 'object';

const plainFields = (record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => isPlain(value)));

const soundValue = (key: string, value: unknown) => {
  switch (key) {
    case 'reference':
      return typeof value === 'string' || value === null ? value : undefined;
    case 'game':
    case 'tariffication':
    case 'video':
      return isRecord(value) ? plainFields(value) : undefined;
    case 'attachments':
    case 'winners':
      return Array.isArray(value) ? value.filter(isRecord).map(plainFields) : undefined;
    case 'componentsOrder':
    case 'components-order':
      return Array.isArray(value) ? value.filter(isPlain) : undefined;
    case 'aspectRatio':
    case 'aspect-ratio':
      return soundAspectRatio(value);
    case 'buttonUrl':
    case 'button-url':
      return typeof value === 'string' ? value : undefined;
    default:
      return isPlain(value) ? value : undefined;
  }
};

/**
 * The server keeps a message's meta as the sender's phone wrote it. A value of the wrong kind is left
 * out, or one message could close a chat, and the list of chats, to its reader for good.
 */
export const soundMeta = (meta: unknown): ServerMessageMeta =>
  Object.fromEntries(
    Object.entries(isRecord(meta) ? meta : {})
      .map(([key, value]) => [key, soundValue(key, value)])
      .filter(([, value]) => value !== undefined),
  );

/** The same for the posts of the official channel; one without an id cannot be found again. */
export const soundPosts = (posts: unknown) =>
  Array.isArray(posts)
    ? posts
        .filter(post => isRecord(post) && Boolean(post.id))
        .map(
          (post): ServerChannelMessage => ({
            ...post,
            text: soundText(post.text),
            reference: soundText(post.reference),
            meta: soundMeta(post.meta),
          }),
        )
    : undefined;
