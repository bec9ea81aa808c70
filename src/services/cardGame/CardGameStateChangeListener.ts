import {distinctUntilChanged, EMPTY, map, type Subscription, switchMap, timer} from 'rxjs';
import {ApiMessageDeliveryStatus, CardGameAction} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {type Conversation, type Listed, messageAt} from '@/stores/messages/conversation';
import {cardGameState} from './cardGameState';
import {fetchGameStatus} from './fetchGameStatus';
import {actionOf, isLost, type SendErrors, stateAfter, stateOnServer} from './gameRules';

const ASKING_DELAY = 400;

type Entry = {userId: string; chat?: Conversation; errors: SendErrors};

/** Not the model's stream of a chat: whoever reads that keeps its older pages in memory. */
const entriesOf = (userId: string) =>
  context.messages.store.rxState().pipe(
    map(({users, errorsByMessageTag: errors}): Entry => ({userId, chat: users[userId], errors})),
    distinctUntilChanged((a, b) => a.chat === b.chat && a.errors === b.errors),
  );

const newestWhere = (
  {messages, messagesIds}: Listed,
  isMeant: (message: ChatMessage) => unknown,
) => {
  for (const tag of messagesIds) {
    const message = messages.get(tag);
    if (message && isMeant(message)) {
      return message;
    }
  }
  return undefined;
};

/** A game can be offered once both have written. */
const haveBothWritten = (chat: Listed) => {
  const newest = messageAt(chat, 0);
  return (
    newest?.status === ApiMessageDeliveryStatus.Delivered &&
    newestWhere(chat, ({outgoing}) => outgoing !== newest.outgoing) !== undefined
  );
};

/** Tells whether the log holds a game. */
const derive = (userId: string, chat: Conversation, errors: SendErrors) => {
  const me = getUserId();
  const state = cardGameState.with(userId);
  const former = state.lastCardGameMessage;
  const newest = newestWhere(chat, message => message.meta.game && !isLost(message, errors));
  if (newest) {
    // Whoever could send an invitation that was then lost may still invite.
    const lostInvitation =
      actionOf(former) === CardGameAction.Start && former?.outgoing && former.tag in errors;
    const before = lostInvitation ? {...state, isStartAvailable: true} : state;
    cardGameState.updateState(userId, stateAfter(newest, before, me));
  } else if (former) {
    // The only move was lost, or the chat was emptied.
    const onServer = stateOnServer(chat.cardGameState, me);
    cardGameState.updateState(userId, {...onServer, lastCardGameMessage: undefined});
  }
  return newest !== undefined;
};

/** Keeps the open chat's game in step with its log, which is the game's history. */
export class CardGameStateChangeListener {
  static readonly shared = singleton(() => new CardGameStateChangeListener());

  start(subscription: Subscription) {
    const isStateRequestedForUser = new Set<string>();
    const ask = (userId: string) =>
      fetchGameStatus(userId, ({status, answeringUserId, isStartAvailable}) =>
        cardGameState.updateState(userId, {status, answeringUserId, isStartAvailable}),
      );

    const follow = ({userId, chat, errors}: Entry) => {
      if (!chat || derive(userId, chat, errors) || isStateRequestedForUser.has(userId)) {
        return;
      }
      if (haveBothWritten(chat)) {
        isStateRequestedForUser.add(userId);
        subscription.add(safeSubscribe(timer(ASKING_DELAY), () => ask(userId)));
      }
    };

    const entries$ = cardGameState.store.rxState().pipe(
      map(({chatUserId}) => chatUserId),
      distinctUntilChanged(),
      switchMap(userId => (userId ? entriesOf(userId) : EMPTY)),
    );
    subscription.add(safeSubscribe(entries$, follow));
  }
}
