import {distinctUntilChanged, EMPTY, map, type Subscription, switchMap, timer} from 'rxjs';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {type Listed, messageAt} from '@/stores/messages/conversation';
import {cardGameState} from './cardGameState';
import {fetchGameStatus} from './fetchGameStatus';
import {followLog, type GameLog, gameLogOf} from './gameLog';

const ASKING_DELAY = 400;

/** A game can be offered once both have written. */
const haveBothWritten = (chat: Listed) => {
  const newest = messageAt(chat, 0);
  return (
    newest?.status === ApiMessageDeliveryStatus.Delivered &&
    chat.messagesIds.some(tag => chat.messages.get(tag)?.outgoing === !newest.outgoing)
  );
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

    const follow = (log: GameLog) => {
      const {userId, chat} = log;
      if (!chat || followLog(log) || isStateRequestedForUser.has(userId)) {
        return;
      }
      if (haveBothWritten(chat)) {
        isStateRequestedForUser.add(userId);
        const askNow = () => subscription.add(ask(userId));
        subscription.add(safeSubscribe(timer(ASKING_DELAY), askNow));
      }
    };

    const logs$ = cardGameState.store.rxState().pipe(
      map(({chatUserId}) => chatUserId),
      distinctUntilChanged(),
      switchMap(userId => (userId ? gameLogOf(userId) : EMPTY)),
    );
    subscription.add(safeSubscribe(logs$, follow));
  }
}
