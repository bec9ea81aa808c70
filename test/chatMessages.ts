import {MessageType} from '@/api/adapters';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import type {Listed} from '@/stores/messages/conversation';
import {IdMap} from '@/stores/shared/IdMap';

const KINDS = {
  t: {type: MessageType.Text},
  v: {type: MessageType.VideoTry},
  c: {type: MessageType.CardGame, meta: {game: {action: 'start'}}},
  y: {type: MessageType.CardGame, meta: {game: {action: 'acceptGame'}}},
  a: {type: MessageType.Text, meta: {game: {action: 'answer'}}},
  f: {type: MessageType.Text, meta: {isFlashMessage: true}},
  s: {type: MessageType.Photo, meta: {isSelfie: true}},
};

/**
 * A chat in a word, newest first: text, video try, card (an invitation), yes to it, answer, flash
 * message, selfie. The member's own are capitals. A message's tag is its position.
 */
export const chatOf = (word: string): Listed => {
  const rows = word.split('').map((letter, position) => {
    const kind = letter.toLowerCase() as keyof typeof KINDS;
    const tag = String(position);
    return [
      tag,
      {tag, outgoing: letter !== kind, meta: {}, ...KINDS[kind]} as ChatMessage,
    ] as const;
  });
  return {
    messages: IdMap.empty<ChatMessage>().withAll(rows),
    messagesIds: rows.map(([tag]) => tag),
  };
};
