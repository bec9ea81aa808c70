import {EventBus} from '@/core/flux/EventBus';
import type {ServerPreferences, ServerUserEvent} from '../records';
import type {ServerMessage, ServerMessageMeta} from '../records/chat';
import type {WsEventType} from './wsEventType';

type Tags = {tags: string[]};
type TagChange = {'user-id'?: string; 'holder-id'?: string; tag?: string};
type Dialog = {'sender-id': string; 'recipient-id': string};

/** What comes with each event; an event without data brings an empty record. */
export type RealtimePayloads = {
  [WsEventType.CoinsChanged]: {balance?: number};
  [WsEventType.CreditsMallReceiptExchanged]: {
    'user-id': string;
    amount: number;
    meta: Record<string, unknown>;
    sku: string;
    shop: string;
    method: string;
    price: number;
    receipt: string;
  };
  [WsEventType.Message]: ServerMessage;
  [WsEventType.MessagesSeen]: {sender: string; recipient: string};
  [WsEventType.MessageUpdated]: Dialog & {
    tag: string;
    text?: string;
    meta: ServerMessageMeta;
    'is-last'?: boolean;
  };
  [WsEventType.MessagesRemoved]: Dialog & {'delete-all'?: boolean};
  [WsEventType.OwnedTagsChanged]: {balance: number; change: number; ttl: string};
  [WsEventType.SafeModeUpdated]: {'sender-id': string; enabled: boolean};
  [WsEventType.UserEventsAdded]: ServerUserEvent;
  [WsEventType.UserEventsStaled]: {type: string; 'user-id': string};
  [WsEventType.UserEventsRemoved]: {type: string; 'holder-id': string; 'user-id': string};
  [WsEventType.UserPreferencesUpdated]: {'new-value': ServerPreferences};
  [WsEventType.UserTagSet]: TagChange;
  [WsEventType.UserTagUnset]: TagChange;
  [WsEventType.UserVerificationTagReplaced]: Tags;
  [WsEventType.UserWaitListTagReplaced]: Tags;
  [WsEventType.UserWelcomeBonusTagReplaced]: Tags;
  [WsEventType.UserAdvertisingTagReplaced]: Tags;
  [WsEventType.UserTagRegistrationCompleted]: Tags;
  [WsEventType.UserTagGenderInitiated]: Tags;
  [WsEventType.UserTagFirstSearchCompleted]: Tags;
  [WsEventType.UserLocationUpdated]: {
    city?: string;
    country?: string;
    latitude?: number;
    longitude?: number;
  };
  [WsEventType.TaskNotificationsOnlineUserSend]: {'online-user-id': string};
  [WsEventType.PartnerInviteCodeApplied]: {'user-id': string; 'holder-id': string};
  [WsEventType.BenefitsGranted]: {subscription?: string; voziz?: number};
};

export type PayloadOfEvent<Type extends WsEventType> = Type extends keyof RealtimePayloads
  ? RealtimePayloads[Type]
  : Record<string, never>;

/**
 * Where the realtime channel hands out what the server sends, by the event's name. Stores and
 * services listen here, so that none of them depends on the channel itself.
 */
const bus = new EventBus();

export const realtimeEvents = {
  emit: (name: string, payload: unknown) => bus.emit(name, payload),
  addListener: <Type extends WsEventType>(
    type: Type,
    handler: (payload: PayloadOfEvent<Type>) => void,
  ) => bus.addListener(type, handler),
};
