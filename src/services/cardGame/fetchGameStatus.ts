import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {stateOnServer} from './gameRules';

/** After a failure the game stays as the log tells it. */
export const fetchGameStatus = (
  userId: string,
  onAnswer: (game: ReturnType<typeof stateOnServer>) => void,
) => {
  const {actions, selectors} = context.messages;
  actions.getCardGameState({userId}, error => {
    if (!error) {
      onAnswer(stateOnServer(selectors.getConversation(userId)?.cardGameState, getUserId()));
    }
  });
};
