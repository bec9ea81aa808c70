import type {NotificationData} from '../notifications/types';

export type PushMessage = {data?: NotificationData};

/** The outside service that brings pushes to the device. Its listeners last for the process. */
export interface Messaging {
  /** Registers the device if need be, which takes a network. Nothing in a build without the service. */
  getToken(): Promise<string | undefined>;
  /** What is sent to the present token arrives no more; `getToken` then gives a new one. */
  cancelToken(): Promise<void>;
  /** The service has replaced the token by itself. */
  onToken(listener: (token: string) => void): void;
  onForegroundMessage(listener: (message: PushMessage) => void): void;
  /** The service waits for the handler. A later one takes the place of an earlier one. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
}
