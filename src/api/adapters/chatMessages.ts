import {ApiMessageDeliveryStatus} from '../enumerations';

/** Kinds of a chat message. */
export const MessageType = {
  Text: 'text',
  PhotoAI: 'photo-ai',
  Photo: 'photo',
  Video: 'video',
  CardGame: 'card-game',
  Sticker: 'sticker',
  Gif: 'gif',
  /** A photo that could be seen once and is gone. */
  Disappeared: 'disappeared',
  VideoTry: 'video-try',
  Deleted: 'deleted',
} as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

/** How a message's reference begins; without a beginning there is no reference. */
export const schemas: Record<MessageType, string> = {
  text: '',
  'card-game': '',
  'photo-ai': 'photo-ai:/',
  photo: 'photo:///',
  video: 'video:///',
  sticker: 'sticker:///',
  gif: 'giphy:///',
  disappeared: '',
  'video-try': '',
  deleted: '',
};

/** Stands for the content where a device cannot show it. */
export const texts: Record<MessageType, string> = {
  text: '',
  'card-game': '',
  'photo-ai': 'Photo',
  photo: 'Photo',
  video: 'Video',
  sticker: 'Sticker',
  disappeared: 'One-view Photo',
  'video-try': 'Video',
  gif: 'Gif',
  deleted: '',
};

export enum MessageDeliveryStatus {
  Sent = 0,
  Delivered = 1,
  Unpaid = 2,
  Failed = 3,
  Seen = 4,
}

export const ApiDeliveryStatusToLocal: Record<ApiMessageDeliveryStatus, MessageDeliveryStatus> = {
  [ApiMessageDeliveryStatus.Unknown]: MessageDeliveryStatus.Sent,
  [ApiMessageDeliveryStatus.Delivered]: MessageDeliveryStatus.Delivered,
  [ApiMessageDeliveryStatus.Unpaid]: MessageDeliveryStatus.Unpaid,
  [ApiMessageDeliveryStatus.Failed]: MessageDeliveryStatus.Failed,
};

/** Why a message has not gone out, or not as it was. */
export const MessagesError = {
  Unknown: 'Unknown',
  PartialLoad: 'PartialLoad',
  PaymentRequired: 'PaymentRequired',
  UploadFailed: 'UploadFailed',
  SendMessageFailed: 'SendMessageFailed',
  ExplicitContent: 'ExplicitContent',
  NoFace: 'NoFace',
} as const;
export type MessagesError = (typeof MessagesError)[keyof typeof MessagesError];

/** Why the server refused a like. */
export const LikesErrorReason = {
  LikesPerDay: 'likesPerDay',
  PopularUser: 'popularUser',
} as const;
export type LikesErrorReason = (typeof LikesErrorReason)[keyof typeof LikesErrorReason];
