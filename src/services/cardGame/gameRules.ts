import {ApiMessageDeliveryStatus, CardGameAction, CardGameStatus} from '@/api/enumerations';
import type {ServerGameState} from '@/api/records';
import {timeInterval} from '@/core/timeInterval';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import type {MessagesState} from '@/stores/messages/messagesState';
import type {CardGameState} from './cardGameState';

const {AcceptGame, Answer, End, Send, Skip, Start} = CardGameAction;

export type SendErrors = MessagesState['errorsByMessageTag'];

export const actionOf = (message?: ChatMessage) => message?.meta.game?.action;

/** It has not reached the other member, and so is no part of the game until it is sent again. */
export const isLost = ({tag, status}: ChatMessage, errors: SendErrors) =>
  tag in errors ||
  status === ApiMessageDeliveryStatus.Failed ||
  status === ApiMessageDeliveryStatus.Unpaid;

/** Longer than any card is on its way. */
const CROSSING = 10 * timeInterval.second;

/**
 * The card was drawn before its member heard that the other one had stopped the game. Later cards
 * count: the server can hide a game that has ended, and then the next card takes it up.
 */
export const hasCrossedEnd = (card: ChatMessage, before: ChatMessage | undefined) =>
  actionOf(card) === Send &&
  actionOf(before) === End &&
  card.outgoing !== before?.outgoing &&
  card.timestamp - (before?.timestamp ?? 0) < CROSSING;

/** How the game stands when `message` is its newest. */
export const stateAfter = (
  message: ChatMessage,
  state: CardGameState,
  me: string,
): CardGameState => {
  const {outgoing} = message;
  const [mover, other] = outgoing ? [me, state.chatUserId] : [state.chatUserId, me];
  const playing = state.status === CardGameStatus.Hidden ? state.status : CardGameStatus.Active;
  const row = {
    ...state,
    lastCardGameMessage: message,
    shouldShowMyTurn: false,
    isStartAvailable: false,
  };
  switch (actionOf(message)) {
    case Answer:
    case Skip:
      return {...row, status: playing, answeringUserId: other, shouldShowMyTurn: !outgoing};
    case Send:
      return {...row, status: playing, answeringUserId: mover};
    case Start:
      return {...row, status: CardGameStatus.Start, answeringUserId: other};
    case AcceptGame:
      return {...row, status: CardGameStatus.Start, answeringUserId: mover};
    default:
      return {
        ...row,
        status: CardGameStatus.Stopped,
        answeringUserId: null,
        isStartAvailable: outgoing || state.isStartAvailable,
      };
  }
};

/** How the game stands by the server's word. */
export const stateOnServer = (game: ServerGameState | undefined, me: string) => {
  const status = game?.status ?? null;
  const answeringUserId = game?.answeringUserId ? String(game.answeringUserId) : null;
  const isStartAvailable = game?.isStartAvailable ?? false;
  const shouldShowMyTurn =
    status === CardGameStatus.Active && !isStartAvailable && answeringUserId === me;
  return {status, answeringUserId, isStartAvailable, shouldShowMyTurn};
};

const isOnTable = (message?: ChatMessage) =>
  actionOf(message) === AcceptGame || actionOf(message) === Send;

/** It is the member's turn to draw. */
export const showMyTurnCardFromBottom = (state: CardGameState) =>
  state.status === CardGameStatus.Active &&
  state.shouldShowMyTurn &&
  !isOnTable(state.lastCardGameMessage) &&
  actionOf(state.lastCardGameMessage) !== Start;

/** The member's next message answers the card on the table. */
export const isMessageAnswerToCardQuestion = (state: CardGameState, me: string) =>
  (state.status === CardGameStatus.Active || state.status === CardGameStatus.Start) &&
  isOnTable(state.lastCardGameMessage) &&
  (state.answeringUserId === me || Boolean(state.lastCardGameMessage?.outgoing));
