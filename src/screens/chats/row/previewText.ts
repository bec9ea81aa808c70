/*
 * Chooses the single line shown for a message by trying the possible sources in a fixed order. For
 * a chat, a deleted contact comes first, then a deleted message, then a placeholder for media or a
 * game move, and last the text itself. The lookups return undefined for what they don't know, and
 * that is what lets the caller fall through to the text.
 */
import {isOwnId} from '@/api/adapters';
import {CardGameAction, OrvelChatMessageComponents} from '@/api/enumerations';
import {soundText} from '@/core/utilities/soundText';
import {
  removeHTMLTags,
  removeTextInBrackets,
  replaceLinkWithValue,
  replaceNameInText,
} from '@/core/utilities/textMarkup';
import {strings} from '@/resources/strings';
import {formatString} from '@/resources/strings/formatString';
import {type Contact, isDeleted} from '@/stores/contacts/contactsState';
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';

/** By how a reference or a media type begins. */
const REFERENCES = {
  cheer: 'cheer',
  photo: 'photo',
  video: 'video',
  sticker: 'sticker',
  giphy: 'gif',
} as const;
const ATTACHMENTS = {image: 'photo', video: 'video'} as const;

type Medium = (typeof REFERENCES)[keyof typeof REFERENCES];

const TURN = {incoming: 'card-game-its-their-turn', own: 'card-game-its-your-turn'} as const;
const MOVES = {
  start: {incoming: 'card-game-lets-play', own: 'card-game-invited-by-me'},
  end: {incoming: 'card-game-they-stopped-game', own: 'card-game-you-stopped-game'},
  skip: {incoming: 'card-game-they-skipped-card', own: 'card-game-you-skipped-card'},
  send: TURN,
  acceptGame: TURN,
} as const;

const nameOf = (medium: Medium) => strings[`chat-message-${medium}-content-placeholder`];

/** The meta is written by the other member's phone and may hold anything. */
const mediumIn = (media: Record<string, Medium>, kind: unknown) => {
  const found = Object.entries(media).find(([start]) => String(kind).startsWith(start));
  return found && nameOf(found[1]);
};

export const referenceText = (reference: unknown) => mediumIn(REFERENCES, reference);

export const gameMoveText = (action: unknown, isIncoming: boolean) => {
  // Searching the entries finds own keys alone, so "constructor" yields no lines, as an index into
  // MOVES would not.
  const [, lines] = Object.entries(MOVES).find(([known]) => known === action) ?? [];
  return lines && strings[isIncoming ? lines.incoming : lines.own];
};

export const isLastMessageDeleted = ({payload: {meta}}: Contact) =>
  Boolean(meta.deletedBy || meta['deleted-by']);

/** An answer to a card counts as an ordinary message. */
export const gameMoveOf = ({payload: {meta}}: Contact) =>
  meta.game?.action === CardGameAction.Answer ? undefined : meta.game;

const placeholderOf = (contact: Contact, isIncoming: boolean) => {
  const {reference, attachments} = contact.payload.meta;
  // A reference decides alone: if it is unknown, undefined goes back at once and neither game nor
  // attachments are looked at.
  if (reference) {
    return referenceText(reference);
  }
  const move = gameMoveOf(contact);
  if (move) {
    return gameMoveText(move.action, isIncoming);
  }
  return mediumIn(ATTACHMENTS, attachments?.[0]?.['media-type']);
};

/** The line that stands for a chat's last message. */
export const previewText = (contact: Contact) => {
  const {payload, 'user-details': member} = contact;
  const isIncoming = isOwnId(payload['recipient-id']);
  // An empty payload text also gives way to the text beside it.
  const text = soundText(payload.text || contact.text);
  if (isDeleted(contact)) {
    return formatString(strings['deleted-contact-message'], member?.name ?? '');
  }
  // Must precede the placeholders, or a deleted photo would still read "Photo".
  if (isLastMessageDeleted(contact)) {
    return strings[isIncoming ? 'incoming-deleted-message' : 'outgoing-deleted-message'];
  }
  // "photo-ai:/a" also begins with "photo", so it has to be caught before placeholderOf, which
  // would hide its text. Brackets stay in this text.
  if (String(payload.meta.reference).startsWith('photo-ai')) {
    return text || nameOf('photo');
  }
  return (
    placeholderOf(contact, isIncoming) ??
    (member?.isAi && isIncoming ? removeTextInBrackets(text) : text)
  );
};

/** The same for a post of the official channel; nothing if the post has nothing to show. */
export const channelPreviewText = (
  {text, reference, meta}: ChannelMessage,
  ownName?: string | null,
) => {
  if (text) {
    return replaceLinkWithValue(replaceNameInText(removeHTMLTags(text), ownName));
  }
  // A post with a reference counts as a video unless its components name a photo.
  const hasPhoto = meta?.componentsOrder?.includes(OrvelChatMessageComponents.Photo);
  return meta?.winnersListHeader || (reference ? nameOf(hasPhoto ? 'photo' : 'video') : undefined);
};
