import type {Observable} from 'rxjs';

/** The fields of a push; all travel as texts. */
export type NotificationData = Record<string, string | undefined>;

export type Importance = 'high' | 'default';

export type Channel = {id: string; name: string; importance: Importance};

export type LocalNotification = {
  title?: string;
  /** Also what the expanded notification shows. */
  text?: string;
  priority: Importance;
  channelId: string;
  /** The name of a drawable resource. */
  smallIcon: string;
  color: string;
  largeIconUrl?: string;
  /** Comes back with a tap. */
  data: NotificationData;
};

export type DeliveredNotification = {identifier: string; data?: NotificationData};

/** The system's tray, the number on the application's icon, and the permission for both. */
export interface Notifications {
  /** Android only. */
  createChannel(channel: Channel): Promise<void>;
  /** Android only: an iPhone shows pushes by itself. */
  show(notification: LocalNotification): Promise<void>;
  /** Each tap once, beginning with the one that started the application. For one listener. */
  taps$: Observable<DeliveredNotification>;

  /** Whether any of alert, badge and sound is allowed. */
  isAllowed(): Promise<boolean>;
  /** Shows the system's question when it can still be asked; settles with the answer. */
  requestPermission(): Promise<void>;
  /** Changes during which the application keeps the focus. */
  permissionChanges$: Observable<void>;

  /** iOS only. */
  getBadge(): Promise<number>;
  setBadge(count: number): Promise<void>;

  /** iOS only. */
  getDelivered(): Promise<DeliveredNotification[]>;
  removeDelivered(identifiers: string[]): Promise<void>;
  removeAllDelivered(): Promise<void>;
}
