import type {UserEventType} from '../enumerations';
import type {ServerMessageMeta} from './chat';
import type {DateText, ServerEventMember, SpanText} from './member';

/** One entry of a member's event feed: a contact, a like, a visit. */
export type ServerUserEvent = {
  'event-id': number;
  type: UserEventType;
  timestamp: DateText;
  ttl: SpanText;
  /** The entry has been seen. */
  stale: boolean;
  /** How many unseen items the entry stands for. */
  stack: number;
  'holder-id': string;
  'user-id': string;
  /** Absent in some realtime events. */
  'user-details'?: ServerEventMember;
  payload: ServerUserEventPayload;
  /** Stands in for a text that the payload lacks. */
  text?: string;
};

export type ServerUserEventPayload = {
  'sender-id'?: string;
  'recipient-id'?: string;
  text?: string;
  'text-id'?: string;
  received?: boolean;
  seen?: boolean;
  'i-liked'?: boolean;
  'dialogs-known'?: boolean;
  meta: ServerMessageMeta;
};
