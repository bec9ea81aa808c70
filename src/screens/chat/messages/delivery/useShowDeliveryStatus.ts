/*
 * Decides whether delivery ticks appear beside a message in a chat and beside a contact's latest
 * event. The hook picks one of two fixed rule sets by subscription. Both are module constants, so
 * their identity stays the same between renders.
 */
import {MessageDeliveryStatus, MessageType, type UserEvent} from '@/api/adapters';
import {CardGameAction} from '@/api/enumerations';
import {useIsSubscriber} from '@/hooks/tags';
import type {ChatMessage} from '@/stores/messages/chatMessage';

/**
 * The type admits undefined so that `includes` accepts a missing status, which is not in the list
 * and so gets no ticks.
 */
const displayStatuses: readonly (MessageDeliveryStatus | undefined)[] = [
  MessageDeliveryStatus.Sent,
  MessageDeliveryStatus.Delivered,
  MessageDeliveryStatus.Seen,
];

const hasTicks = ({outgoing, deliveryStatus}: ChatMessage | UserEvent) =>
  outgoing && displayStatuses.includes(deliveryStatus);

/**
 * No game gives false. A game whose action is Answer also gives false, so its ticks may show; any
 * other action hides them.
 */
const endsWithMove = ({payload}: UserEvent) => {
  const game = payload?.meta?.game;
  return Boolean(game) && game?.action !== CardGameAction.Answer;
};

const FOR_SUBSCRIBER = {
  shouldShowStatusForMessage: (message: ChatMessage) =>
    hasTicks(message) && message.type !== MessageType.CardGame,
  shouldShowStatusForContact: (contact: UserEvent) =>
    hasTicks(contact) && !endsWithMove(contact) && !contact['user-details']?.isAi,
};

const FOR_OTHERS: typeof FOR_SUBSCRIBER = {
  shouldShowStatusForMessage: () => false,
  shouldShowStatusForContact: () => false,
};

/** Only subscribers see how far their messages have come. */
export const useShowDeliveryStatus = () => (useIsSubscriber() ? FOR_SUBSCRIBER : FOR_OTHERS);
