import {transformId} from '@/core/utilities/transformId';
import {context} from '@/stores/context';
import type {ServerEventMember, ServerUserEvent, ServerUserEventPayload} from '../records';
import {MessageDeliveryStatus} from './chatMessages';
import {soundMeta} from './soundMeta';
import {type User, userDetailsAdapter} from './userAdapter';

type Adapted = {
  /** Milliseconds. */
  timestamp: number;
  deliveryStatus: MessageDeliveryStatus;
  /** The signed-in member sent the last message. */
  outgoing: boolean;
};

/** One entry of a member's event feed: a contact, a like, a match, a visit. */
export type UserEvent = Omit<ServerUserEvent, 'timestamp' | 'user-details'> &
  Adapted & {'user-details'?: User};

type WsUserEvent = Omit<ServerUserEvent, 'timestamp'> & Adapted;

/** The server writes ids inside events in two forms, and may send a number for a text. */
export const isOwnId = (id: string | number | undefined) => {
  const {userId} = context.identity.selectors;
  return Boolean(id && userId) && [userId, transformId(userId)].includes(String(id));
};

const deliveryStatusOf = ({seen, received}: Partial<ServerUserEventPayload>) => {
  if (seen) {
    return MessageDeliveryStatus.Seen;
  }
  return received ? MessageDeliveryStatus.Delivered : MessageDeliveryStatus.Sent;
};

/** An entry that came through the realtime channel; the stores fetch the other member for it. */
export const wsUserEventAdapter = (entry: ServerUserEvent): WsUserEvent => {
  const payload: Partial<ServerUserEventPayload> = entry.payload ?? {};
  return {
    ...entry,
    payload: {...entry.payload, meta: soundMeta(payload.meta)},
    timestamp: Date.parse(entry.timestamp) || 0,
    deliveryStatus: deliveryStatusOf(payload),
    outgoing: isOwnId(payload['sender-id']),
  };
};

export const userEventAdapter = (
  entry: ServerUserEvent & {'user-details': ServerEventMember},
): UserEvent => ({
  ...wsUserEventAdapter(entry),
  'user-details': userDetailsAdapter(entry['user-details']),
});
