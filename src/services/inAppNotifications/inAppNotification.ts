import type {ServerMessage} from '@/api/records';

export const NotificationType = {
  UnansweredMessage: 'unanswered-message',
  UserOnline: 'user-online',
  Copy: 'copy',
  Like: 'like',
} as const;
export type NotificationType = (typeof NotificationType)[keyof typeof NotificationType];

export const NotificationPriority = {Normal: 1, High: 2} as const;
export type NotificationPriority = (typeof NotificationPriority)[keyof typeof NotificationPriority];

/** What a banner announces. */
export type InAppNotification =
  | {type: typeof NotificationType.UnansweredMessage; payload: ServerMessage}
  | {type: typeof NotificationType.UserOnline; payload: {'online-user-id'?: string}}
  | {type: typeof NotificationType.Like; payload: {userId: string}}
  | {type: typeof NotificationType.Copy};
