import {distinctUntilChanged, map} from 'rxjs';
import {CardGameAction} from '@/api/enumerations';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import type {Conversation} from '@/stores/messages/conversation';
import {cardGameState} from './cardGameState';
import {
  actionOf,
  hasCrossedEnd,
  isLost,
  type SendErrors,
  stateAfter,
  stateOnServer,
} from './gameRules';

const {AcceptGame, End, Send, Start} = CardGameAction;

export type GameLog = {userId: string; chat?: Conversation; errors: SendErrors};

/** Not the model's stream of a chat: whoever reads that keeps its older pages in memory. */
export const gameLogOf = (userId: string) =>
  context.messages.store.rxState().pipe(
    map(({users, errorsByMessageTag: errors}): GameLog => ({userId, chat: users[userId], errors})),
    distinctUntilChanged((a, b) => a.chat === b.chat && a.errors === b.errors),
  );

/**
 * The message on which the game stands. A card, an answer or a skip that crosses the end of the game
 * comes too late to bring it back.
 */
export const decisiveMove = ({chat, errors}: GameLog) => {
  let newest: ChatMessage | undefined;
  let card: ChatMessage | undefined;
  for (const tag of chat?.messagesIds ?? []) {
    const message = chat?.messages.get(tag);
    const action = actionOf(message);
    if (message && action && !isLost(message, errors)) {
      newest ??= message;
      if (action === End) {
        return !card || hasCrossedEnd(card, message) ? message : newest;
      }
      if (card || action === Start || action === AcceptGame) {
        return newest;
      }
      card = action === Send ? message : undefined;
    }
  }
  return newest;
};

/** Brings the game into step with its log; tells whether that holds one. */
export const followLog = (log: GameLog) => {
  const {userId, chat, errors} = log;
  const me = getUserId();
  const state = cardGameState.with(userId);
  const former = state.lastCardGameMessage;
  const move = decisiveMove(log);
  if (move) {
    // Whoever could send an invitation that was then lost may still invite.
    const lostInvitation = actionOf(former) === Start && former?.outgoing && former.tag in errors;
    const before = lostInvitation ? {...state, isStartAvailable: true} : state;
    cardGameState.updateState(userId, stateAfter(move, before, me));
  } else if (former) {
    // The only move was lost, or the chat was emptied.
    const onServer = stateOnServer(chat?.cardGameState, me);
    cardGameState.updateState(userId, {...onServer, lastCardGameMessage: undefined});
  }
  return move !== undefined;
};
