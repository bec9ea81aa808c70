import {distinctUntilChanged, EMPTY, filter, map, switchMap, take, withLatestFrom} from 'rxjs';
import {ApiMessageDeliveryStatus, CardGameAction, CardGameStatus} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {decisiveMove, followLog, gameLogOf} from './gameLog';
import {actionOf, stateOnServer} from './gameRules';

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
    const game = stateOnServer(log.chat?.cardGameState, getUserId());
    onAnswer(game);
    // By a late answer or skip the server takes up a game that was stopped.
    const isStopped = actionOf(decisiveMove(log)) === CardGameAction.End;
    if (isStopped && game.status === CardGameStatus.Active) {
      followLog(log);
    }
  });
};
