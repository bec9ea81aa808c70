import {CardGameAction} from '@/api/enumerations';
import {actionOf, hasCrossedEnd} from '@/services/cardGame/gameRules';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {CardGameTextStatus} from './CardGameStatusMessage';

const {AcceptGame, End, Send, Skip, Start} = CardGameAction;

export type LoggedMove = {
  message: ChatMessage;
  /** The nearest older move. */
  previousCardMessage?: ChatMessage;
  /** The nearest newer move. */
  nextCardMessage?: ChatMessage;
  /** The nearest newer answer. */
  nextAnswerMessage?: ChatMessage;
  /** It is the newest message of the chat. */
  isLastMessage: boolean;
  /** It has not reached the other member. */
  isLost: boolean;
};

const isIncoming = (message: ChatMessage | undefined, action: CardGameAction) =>
  actionOf(message) === action && !message?.outgoing;

/** An invitation that was accepted, or that the other member has declined or taken back. */
export const isFoldedAway = ({message, nextCardMessage, isLost}: LoggedMove) =>
  !isLost &&
  actionOf(message) === Start &&
  (actionOf(nextCardMessage) === AcceptGame || isIncoming(nextCardMessage, End));

export const isInvitation = ({message}: LoggedMove) => isIncoming(message, Start);

/** The line that stands for a move without a card. */
export const lineOf = ({message, previousCardMessage}: LoggedMove) => {
  const {outgoing} = message;
  if (actionOf(message) === Skip) {
    return outgoing ? CardGameTextStatus.YouSkip : CardGameTextStatus.UserSkip;
  }
  if (actionOf(message) !== End) {
    return undefined;
  }
  if (actionOf(previousCardMessage) === Start) {
    return outgoing ? CardGameTextStatus.YouChooseNotPlay : CardGameTextStatus.UserChooseNotPlay;
  }
  return outgoing ? CardGameTextStatus.YouStop : CardGameTextStatus.UserStop;
};

/** How a move's card behaves. One that was lost or came too late asks nothing of anybody. */
export const cardFlags = (move: LoggedMove) => {
  const {message, previousCardMessage, nextCardMessage, nextAnswerMessage, isLost} = move;
  const {outgoing} = message;
  const action = actionOf(message);
  const isVoid = isLost || hasCrossedEnd(message, previousCardMessage);
  const isNewest = !nextCardMessage && !isVoid;
  const isTheirs = !outgoing && (action === AcceptGame || action === Send);
  const isFirstToAnswer =
    isNewest && action === AcceptGame && isIncoming(previousCardMessage, Start);
  const showWaitingStatus =
    isNewest && (outgoing ? action === Start : isTheirs && !nextAnswerMessage);
  return {
    isFirstToAnswer,
    showWaitingStatus,
    showYourTurnStatus:
      move.isLastMessage && (isFirstToAnswer || (isNewest && outgoing && action === Send)),
    cardDisabled: isVoid || showWaitingStatus || isIncoming(nextCardMessage, End),
    shouldOpenCard:
      isFirstToAnswer ||
      isIncoming(nextCardMessage, Skip) ||
      nextAnswerMessage?.outgoing === false ||
      (isNewest && isIncoming(message, AcceptGame) && nextAnswerMessage !== undefined),
    hasBadge: isNewest && outgoing && !nextAnswerMessage?.outgoing,
  };
};

/** Who accepts answers the invitation's question, on the invitation's card. */
export const printOf = ({message, previousCardMessage}: LoggedMove) => {
  const card = (actionOf(message) === AcceptGame && previousCardMessage) || message;
  return {question: card.content || message.content, tag: card.tag, outgoing: card.outgoing};
};
