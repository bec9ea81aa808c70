import type {CardGameStatus} from '@/api/enumerations';
import {BaseStore} from '@/core/flux/BaseStore';
import {resetWithMember} from '@/core/state/memberValues';
import {valueHolder} from '@/core/state/valueHolder';
import type {ChatMessage} from '@/stores/messages/chatMessage';

export type CardGameState = {
  /** Null: no game is known. */
  status: CardGameStatus | null;
  /** The other member of the open chat, if one can play with them. */
  chatUserId: string | null;
  /** Who answers the card on the table, or draws the next one. */
  answeringUserId: string | null;
  isStartAvailable: boolean;
  /** The other member's last move has handed the turn over. */
  shouldShowMyTurn: boolean;
  /** The newest move or answer that was not lost on its way. */
  lastCardGameMessage: ChatMessage | undefined;
};

export const NO_GAME: CardGameState = {
  status: null,
  chatUserId: null,
  answeringUserId: null,
  isStartAvailable: false,
  shouldShowMyTurn: false,
  lastCardGameMessage: undefined,
};

const store = new BaseStore('cardGame', () => NO_GAME);

/** The game of the open chat. The log, the server's status and the moves write it; the last wins. */
export const cardGameState = {
  store,
  /** The game with a member; none while their chat is not the open one. */
  with: (userId: string, state = store.getState()) =>
    state.chatUserId === userId ? state : NO_GAME,
  /** What comes late for a chat that was left is dropped. */
  updateState: (userId: string, change: Partial<CardGameState>) =>
    store.setState(state => (state.chatUserId === userId ? change : state)),
  resetState: (chatUserId: string | null = null) => store.replaceState({...NO_GAME, chatUserId}),
};
resetWithMember(() => cardGameState.resetState());

export const cardGameActionsSheetHandler = valueHolder<'opened', boolean>('opened', false);
export const cardGameRulesSheetHandler = valueHolder<'opened', boolean>('opened', false);
