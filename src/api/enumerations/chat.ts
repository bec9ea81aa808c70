/** The server's delivery status of a chat message; readable both ways. */
export enum ApiMessageDeliveryStatus {
  Unknown = 0,
  Delivered = 1,
  Unpaid = 2,
  Failed = 3,
}

/** Moves of the card game. */
export const CardGameAction = {
  Answer: 'answer',
  AcceptGame: 'acceptGame',
  End: 'end',
  Send: 'send',
  Skip: 'skip',
  Start: 'start',
} as const;
export type CardGameAction = (typeof CardGameAction)[keyof typeof CardGameAction];

/** State of a dialog's card game. */
export const CardGameStatus = {
  Active: 'active',
  Stopped: 'stopped',
  Start: 'start',
  Hidden: 'hidden',
} as const;
export type CardGameStatus = (typeof CardGameStatus)[keyof typeof CardGameStatus];

/** Parts of an official-channel message, in their standard order. */
export const OrvelChatMessageComponents = {
  Text: 'Text',
  Photo: 'Photo',
  Video: 'Video',
  Button: 'Button',
  WinnersList: 'WinnersList',
} as const;
export type OrvelChatMessageComponents =
  (typeof OrvelChatMessageComponents)[keyof typeof OrvelChatMessageComponents];

/** Votes on an official-channel message. */
export const OrvelChatMessageRatingAction = {
  Like: 'like',
  Dislike: 'dislike',
} as const;
export type OrvelChatMessageRatingAction =
  (typeof OrvelChatMessageRatingAction)[keyof typeof OrvelChatMessageRatingAction];
