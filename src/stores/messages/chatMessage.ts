import type {MessageDeliveryStatus, MessageType} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {ServerMessageMeta} from '@/api/records';

/** What a message carries beside its text: the server's keys, and the same in camel case. */
export type MessageMeta = ServerMessageMeta;

export type ChatMessage = {
  /** The server's, or the one made for sending until the server has answered. */
  id: number | string;
  /** Made by the sender; the same on every device. */
  tag: string;
  type: MessageType;
  sender: string;
  recipient: string;
  status: ApiMessageDeliveryStatus;
  /** Milliseconds. */
  timestamp: number;
  meta: MessageMeta;
  outgoing: boolean;
  /** The text as it was sent. */
  placeholder: string;
  read: boolean;
  needPay: boolean;
  isBlurred: boolean;
  /** The text, or what the medium is found by. */
  content: string;
  reason?: unknown;
  /** The post of the official channel that this message stands for. */
  channelMessageId?: string;
  deliveryStatus?: MessageDeliveryStatus;
  /** The file on this device, of a medium that was sent from here. */
  _source?: string;
  _preview?: string;
  /** Sent from here, and the server has not shown it yet. */
  isLocal?: boolean;
  /** It came back unpaid and was sent again, together with the texts of these tags. */
  _sentWith?: readonly string[];
};

/** The server has refused it, or it never got there. */
export const isUndelivered = ({status}: Pick<ChatMessage, 'status'>) =>
  status === ApiMessageDeliveryStatus.Unpaid || status === ApiMessageDeliveryStatus.Failed;
