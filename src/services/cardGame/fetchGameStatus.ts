import {distinctUntilChanged, EMPTY, filter, map, switchMap, take, withLatestFrom} from 'rxjs';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {decisiveMove, followLog, gameLogOf} from './gameLog';
import {stateOnServer} from './gameRules';

/** After a failure the game stays as the log tells it. */
const ask = (userId: string) =>
  finished(done => context.messages.actions.getCardGameState({userId}, done)).then(
    () => true,
    () => false,
  );

/**
 * Asks the server how the game stands. Its answer may be older than a move that was made meanwhile:
 * then it is asked again, and not before the server has the move.
 */
export const fetchGameStatus = (
  userId: string,
  onAnswer: (game: ReturnType<typeof stateOnServer>) => void,
) => {
  const answer$ = gameLogOf(userId).pipe(
    map(decisiveMove),
    distinctUntilChanged((a, b) => a?.tag === b?.tag && a?.status === b?.status),
    switchMap(move => (move?.status === ApiMessageDeliveryStatus.Unknown ? EMPTY : ask(userId))),
    take(1),
    filter(Boolean),
    withLatestFrom(gameLogOf(userId)),
  );
  return safeSubscribe(answer$, ([, log]) => {
    onAnswer(stateOnServer(log.chat?.cardGameState, getUserId()));
    // Whose turn it is the log knows better.
    followLog(log);
  });
};
