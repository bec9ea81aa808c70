import {MessageType} from '@/api/adapters';
import {strings} from '@/resources/strings';
import type {MessageMeta} from '@/stores/messages/chatMessage';
import type {MediaToSend, MessageToSend} from '@/stores/messages/sending';
import {getStickerNameFromId} from '../helpers/getStickerNameFromId';

type Message = MessageToSend['message'];
type Medium = MediaToSend['message'];

/** Who writes to whom; an AI companion is told in words what a sticker or GIF shows. */
export type Writing = {ownName?: string; isAIUser?: boolean};

type Marks = {isFlashMessage?: boolean};
type Returnable = Marks & Pick<MessageToSend, 'returned'>;
export type TextDraft = Returnable & {text: string; isVideoTry?: boolean};
export type StickerDraft = Returnable & {sticker: string};
export type GifDraft = Returnable & {gifUrl: string; gifTitle?: string; aspectRatio: number};
export type MediaDraft = Marks &
  Pick<MessageMeta, 'isSelfie' | 'isFromCamera' | 'deleteAfter' | 'video'> & {
    media: Medium['content'];
    videoPreviewSource?: string;
  };

const marksOf = ({isFlashMessage}: Marks): MessageMeta => ({
  ...(isFlashMessage && {isFlashMessage}),
});

const placeholderOf = (kind: 'sticker' | 'gif', title: string, {ownName, isAIUser}: Writing) => {
  const reader = isAIUser ? 'ai-user' : 'old-versions';
  const text = strings[`chat-message-${kind}-content-placeholder-for-${reader}`];
  return strings.formatString(text, ownName || 'User', title);
};

export const textRecord = (draft: TextDraft): Message => ({
  type: draft.isVideoTry ? MessageType.VideoTry : MessageType.Text,
  content: draft.text.trim(),
  meta: {...marksOf(draft), ...(draft.isVideoTry && {isVideoTry: true})},
});

export const stickerRecord = (draft: StickerDraft, writing: Writing): Message => ({
  type: MessageType.Sticker,
  content: draft.sticker,
  placeholderText: placeholderOf('sticker', getStickerNameFromId(draft.sticker), writing),
  meta: marksOf(draft),
});

export const gifRecord = (draft: GifDraft, writing: Writing): Message => ({
  type: MessageType.Gif,
  content: draft.gifUrl,
  placeholderText: placeholderOf('gif', draft.gifTitle ?? '', writing),
  meta: {...marksOf(draft), aspectRatio: draft.aspectRatio},
});

export const mediaRecord = (draft: MediaDraft): Medium => {
  const {media, isSelfie = false, isFromCamera = false, deleteAfter = null, video} = draft;
  return {
    type: media.type?.startsWith('image') ? MessageType.Photo : MessageType.Video,
    content: media,
    meta: {...marksOf(draft), isSelfie, isFromCamera, deleteAfter, ...(video && {video})},
    _preview: draft.videoPreviewSource,
  };
};
