import {CardGameStatus, UserTagType} from '@/api/enumerations';
import {useUserTags} from '@/hooks/tags';
import {useStore} from '@/hooks/useStore';
import {type CardGameState, cardGameState} from '@/services/cardGame/cardGameState';
import {
  isMessageAnswerToCardQuestion,
  showMyTurnCardFromBottom,
} from '@/services/cardGame/gameRules';
import {getUserId} from '@/stores/identity/getUserId';

/** A part of the game with a member. A chat that lies under the open one sees no game. */
export const useCardGame = <Part>(userId: string, select: (game: CardGameState) => Part) =>
  useStore(cardGameState.store, state => select(cardGameState.with(userId, state)));

export const useIsTurnCardShown = (userId: string) => {
  const isUnapproved = useUserTags().includes(UserTagType.Unapproved);
  return useCardGame(userId, showMyTurnCardFromBottom) && !isUnapproved;
};

export const isGameHidden = ({status}: CardGameState) => status === CardGameStatus.Hidden;

export const awaitsMyAnswer = (game: CardGameState) =>
  isMessageAnswerToCardQuestion(game, getUserId());
