import {api} from '@/api';
import {MessageType} from '@/api/adapters';
import {CardGameAction} from '@/api/enumerations';
import {dialogPhotoPath, isPlainPath} from '@/core/utilities/mediaPaths';
import {removeTextInBrackets} from '@/core/utilities/textMarkup';
import {gameMoveText, referenceText} from '@/screens/chats/row/previewText';
import type {ChatMessage} from '@/stores/messages/chatMessage';

export const isMediaMessage = ({meta}: ChatMessage) => Boolean(meta.reference?.startsWith('photo'));

/** An answer to a card counts as an ordinary message. */
export const isGameMove = (message: ChatMessage) =>
  !isMediaMessage(message) &&
  Boolean(message.meta.game) &&
  message.meta.game?.action !== CardGameAction.Answer;

const photoPath = ({type, content, sender, recipient}: ChatMessage) => {
  if (type === MessageType.PhotoAI) {
    return isPlainPath(content) ? content : undefined;
  }
  return type === MessageType.Photo && content
    ? dialogPhotoPath(sender, recipient, content, true)
    : undefined;
};

/** The sender writes the reference: one that could lead to another host gives no picture. */
export const getMediaSource = (message: ChatMessage) => {
  const path = photoPath(message);
  return path ? {uri: api.server + path} : undefined;
};

/** The line below the sender's name. */
export const getMessageText = (message: ChatMessage, isAi = false) => {
  const {meta, placeholder: text} = message;
  if (isGameMove(message)) {
    return gameMoveText(meta.game?.action, true) ?? '';
  }
  return referenceText(meta.reference) ?? (isAi ? removeTextInBrackets(text ?? '') : (text ?? ''));
};
