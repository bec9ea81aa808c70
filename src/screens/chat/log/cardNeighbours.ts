import {MessageType} from '@/api/adapters';
import {CardGameAction} from '@/api/enumerations';
import {actionOf, isLost, type SendErrors} from '@/services/cardGame/gameRules';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {type Listed, messageAt} from '@/stores/messages/conversation';

const NEWER = -1;
const OLDER = 1;

const isCard = ({type}: ChatMessage) => type === MessageType.CardGame;
const isAnswer = ({meta}: ChatMessage) => meta.game?.action === 'answer';

/**
 * The messages around a move of the card game that decide how it looks. Other messages get none:
 * their rows need not be drawn again when a neighbour changes. What was not delivered is nobody's
 * neighbour.
 */
export const cardNeighbours = (chat: Listed, position: number, errors: SendErrors) => {
  const nearest = (step: number, isMeant: (message: ChatMessage) => boolean) => {
    for (let at = position + step; at >= 0 && at < chat.messagesIds.length; at += step) {
      const message = messageAt(chat, at);
      if (message && isMeant(message) && !isLost(message, errors)) {
        return message;
      }
    }
    return undefined;
  };
  const message = messageAt(chat, position);
  // Another move may have crossed an acceptance: its card is that of the other member's invitation.
  const isInvitation = (other: ChatMessage) =>
    actionOf(other) === CardGameAction.Start && other.outgoing !== message?.outgoing;
  const isAccepted = actionOf(message) === CardGameAction.AcceptGame;
  return message && isCard(message)
    ? {
        nextCardMessage: nearest(NEWER, isCard),
        nextAnswerMessage: nearest(NEWER, isAnswer),
        previousCardMessage: nearest(OLDER, isAccepted ? isInvitation : isCard),
      }
    : undefined;
};
