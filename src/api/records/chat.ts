import type {
  ApiMessageDeliveryStatus,
  CardGameAction,
  CardGameStatus,
  DailyDropBenefit,
  OrvelChatMessageComponents,
  OrvelChatMessageRatingAction,
} from '../enumerations';
import type {ServerGender} from './member';

/** What a message carries beside its text. Clients also read the keys in kebab case. */
export type ServerMessageMeta = {
  /** On a like: what its sender wrote with it. */
  'message-text'?: string;
  /** "photo:///<base name>", "video:///…", "sticker:///…", "giphy:///…" or "photo-ai:/…". */
  reference?: string | null;
  game?: {action: CardGameAction; text?: string};
  /** Milliseconds that a medium stays once opened; 0 shows it once, null keeps it. */
  deleteAfter?: number | null;
  isSelfie?: boolean;
  isFromCamera?: boolean;
  isVideoTry?: boolean;
  isFlashMessage?: boolean;
  edited?: boolean;
  video?: {isLoop: boolean; hasSound: boolean; duration: number};
  aspectRatio?: number;
  deletedBy?: string;
  tariffication?: {
    final?: boolean;
    cost?: number | null;
    paid?: boolean;
    'blurred-without-subscription'?: boolean;
  };
  attachments?: {'media-type'?: string}[];
  type?: string;
  [key: string]: unknown;
};

export type ServerMessage = {
  id: number;
  /** "<sender>_<number>", made by the sending client and kept unchanged. */
  tag: string;
  sender: string;
  recipient: string;
  read: boolean;
  status: ApiMessageDeliveryStatus;
  /** Milliseconds in pages of messages, seconds in realtime events. */
  timestamp: number;
  text: string;
  meta?: ServerMessageMeta;
};

export type ServerGameState = {
  status?: CardGameStatus;
  answeringUserId?: string;
  isStartAvailable?: boolean;
};

export type ServerWinner = {
  userId: string;
  name: string;
  gender: ServerGender;
  thumbnail: string;
  type: DailyDropBenefit;
};

/** A post of the official channel. */
export type ServerChannelMessage = {
  id: string;
  text: string;
  reference?: string;
  likes: number;
  dislikes: number;
  userAction: OrvelChatMessageRatingAction | null;
  views: number;
  meta: {
    componentsOrder?: OrvelChatMessageComponents[];
    buttonTitle?: string;
    buttonUrl?: string;
    aspectRatio?: number;
    videoDuration?: number;
    aiDecision?: string;
    winners?: ServerWinner[];
    winnersListHeader?: string;
    winnersListFooter?: string;
    notAllPrizesFooter?: string;
  };
};

export type ServerSticker = {
  stickerId: string;
  category: string;
  url: string;
  width: number;
  height: number;
  enabled?: boolean;
};
