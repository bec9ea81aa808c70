import {Subscription} from 'rxjs';
import {afterInteractions} from '@/core/afterInteractions';
import {
  cardGameActionsSheetHandler,
  cardGameRulesSheetHandler,
  cardGameState,
} from './cardGameState';
import {cardGameTracker} from './cardGameTracker';
import {fetchGameStatus} from './fetchGameStatus';

const closeGame = () => {
  cardGameState.resetState();
  cardGameTracker.setCardText(null);
  cardGameActionsSheetHandler.setOpened(false);
  cardGameRulesSheetHandler.setOpened(false);
};

/** Makes the game with a member the open one. Nothing of it outlasts the subscription. */
export const openGame = (userId: string) => {
  const stay = new Subscription(closeGame);
  cardGameState.resetState(userId);
  afterInteractions(() => {
    if (!stay.closed) {
      stay.add(fetchGameStatus(userId, game => cardGameState.updateState(userId, game)));
    }
  });
  return stay;
};
