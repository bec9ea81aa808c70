import {api} from '@/api';
import {MessageType} from '@/api/adapters';
import {CardGameAction} from '@/api/enumerations';
import type {PhotoAddress} from '@/components/photos/photoSource';
import {photoMessagePreviewSize} from '@/core/theme';
import {photoHeaders} from '@/core/utilities/getMediaSource';
import {dialogPhotoPath} from '@/core/utilities/mediaPaths';
import {removeTextInBrackets} from '@/core/utilities/textMarkup';
import {aiPhotoAddress} from '@/screens/chat/messages/media/mediaSources';
import {gameMoveText, referenceText} from '@/screens/chats/row/previewText';
import type {ChatMessage} from '@/stores/messages/chatMessage';

export const isMediaMessage = ({meta}: ChatMessage) => Boolean(meta.reference?.startsWith('photo'));

/** An answer to a card counts as an ordinary message. */
export const isGameMove = (message: ChatMessage) =>
  !isMediaMessage(message) &&
  Boolean(message.meta.game) &&
  message.meta.game?.action !== CardGameAction.Answer;

/**
 * The sender writes the reference. One that could lead to another host gives no picture, and the
 * reader's token goes to nothing but pictures: as in the chat, an AI photo is loaded without it, and
 * any other whole path gets a size.
 */
export const getMediaSource = (message: ChatMessage): PhotoAddress | undefined => {
  const {type, content, sender, recipient} = message;
  if (type === MessageType.PhotoAI) {
    const uri = aiPhotoAddress(message);
    return uri ? {uri} : undefined;
  }
  const path =
    type === MessageType.Photo && content && dialogPhotoPath(sender, recipient, content, true);
  if (!path) {
    return undefined;
  }
  const size = content.startsWith('/') ? photoMessagePreviewSize : '';
  return {uri: api.server + path + size, headers: photoHeaders()};
};

/** The line below the sender's name. */
export const getMessageText = (message: ChatMessage, isAi = false) => {
  const {meta, placeholder: text} = message;
  if (isGameMove(message)) {
    return gameMoveText(meta.game?.action, true) ?? '';
  }
  return referenceText(meta.reference) ?? (isAi ? removeTextInBrackets(text ?? '') : (text ?? ''));
};
