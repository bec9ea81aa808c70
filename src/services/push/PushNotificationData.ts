/** The fields of a push. Those that are not named here travel along unchanged. */
export type PushNotificationData = {
  title?: string;
  text?: string;
  /** "high", or anything else. */
  importance?: string;
  /** An address, or a path on the API host. */
  image?: string;
  badge?: string;
  /** Who sent it. */
  src?: string;
  /** The retention service's id of the message. */
  id?: string;
  /** The link that a tap opens. */
  uri?: string;
  [field: string]: string | undefined;
};
