import {useEffect} from 'react';
import {cardGameRulesSheetHandler, cardGameState} from '@/services/cardGame/cardGameState';
import {cardGameTracker} from '@/services/cardGame/cardGameTracker';
import {continueCardGame} from '@/services/cardGame/moves';
import {awaitsMyAnswer, isGameHidden, useCardGame} from './useCardGame';

/** The input's way into the game: it shows the rules, or draws a card in a game that is hidden. */
export const useGameButton = (userId: string, onCardDrawn: () => void) => {
  const {isOffered, question} = useCardGame(userId, game => ({
    isOffered: game.isStartAvailable || isGameHidden(game),
    question: awaitsMyAnswer(game) ? game.lastCardGameMessage?.meta.game?.text : undefined,
  }));

  useEffect(() => {
    if (question) {
      cardGameTracker.setCardText(question);
    }
  }, [question]);

  const press = () => {
    const game = cardGameState.with(userId);
    if (isGameHidden(game)) {
      continueCardGame(userId, onCardDrawn);
    } else if (game.isStartAvailable) {
      cardGameRulesSheetHandler.setOpened(true);
    }
  };
  return {isOffered, press};
};
