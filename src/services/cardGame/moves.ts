import {MessageType} from '@/api/adapters';
import {CardGameAction, CardGameStatus} from '@/api/enumerations';
import {resetWithMember} from '@/core/state/memberValues';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {type CardGameState, cardGameState} from './cardGameState';
import {cardGameTracker} from './cardGameTracker';

/** The move stands in the log; what becomes of it stands on its message. */
type OnDone = () => void;

type Move = {
  action: CardGameAction;
  fields: Partial<CardGameState>;
  events: ((userId: string) => void)[];
  onDone?: OnDone;
};

/** The chats whose move waits for the server's clock: until then the game looks unchanged. */
const underWay = new Set<string>();
resetWithMember(() => underWay.clear());

const makeMove = (userId: string, {action, fields, events, onDone}: Move) => {
  if (underWay.has(userId)) {
    return;
  }
  underWay.add(userId);
  let isHandedOver = false;
  const message = {type: MessageType.CardGame, content: '', meta: {game: {action}}};
  context.messages.actions.sendMessage({userId, message}, () => {
    // A post that fails calls back a second time.
    if (!isHandedOver) {
      isHandedOver = true;
      underWay.delete(userId);
      cardGameState.updateState(userId, fields);
      events.forEach(track => track(userId));
      onDone?.();
    }
  });
};

export const startCardGame = (userId: string, onDone?: OnDone) =>
  makeMove(userId, {
    action: CardGameAction.Start,
    fields: {answeringUserId: userId, status: CardGameStatus.Start},
    events: [cardGameTracker.trackInviteSent, cardGameTracker.trackQuestionSent],
    onDone,
  });

export const acceptCardGame = (userId: string, onDone?: OnDone) =>
  makeMove(userId, {
    action: CardGameAction.AcceptGame,
    fields: {answeringUserId: getUserId(), status: CardGameStatus.Start},
    events: [cardGameTracker.trackInviteAccepted],
    onDone,
  });

/** Draws the next card. Only this brings a hidden game back. */
export const continueCardGame = (userId: string, onDone?: OnDone) =>
  makeMove(userId, {
    action: CardGameAction.Send,
    fields: {answeringUserId: getUserId(), status: CardGameStatus.Active},
    events: [cardGameTracker.trackQuestionSent],
    onDone,
  });

export const skipCardGameQuestion = (userId: string, onDone?: OnDone) =>
  makeMove(userId, {
    action: CardGameAction.Skip,
    fields: {answeringUserId: userId},
    events: [cardGameTracker.trackQuestionSkipped],
    onDone,
  });

export const stopCardGame = (userId: string, onDone?: OnDone, isInviteCanceled = false) =>
  makeMove(userId, {
    action: CardGameAction.End,
    fields: {answeringUserId: null, status: CardGameStatus.Stopped},
    events: [
      isInviteCanceled ? cardGameTracker.trackInviteCanceled : cardGameTracker.trackGameEnded,
    ],
    onDone,
  });
