/** The application's own records, made of the server's. */

export * from './chatMessages';
export {formatLocation, getFlagEmoji} from './formatLocation';
export {
  type MediaItem,
  mediaAdapter,
  notHidden,
  notHiddenNotSpicy,
  notSpicy,
  type Thumbnail,
  thumbnailFilter,
  thumbnailNotHidden,
  thumbnailOf,
} from './media';
export {soundMeta, soundPosts} from './soundMeta';
export {
  type EveryField,
  type Partner,
  partnerAdapter,
  type User,
  userAdapter,
  userDetailsAdapter,
} from './userAdapter';
export {isOwnId, type UserEvent, userEventAdapter, wsUserEventAdapter} from './userEventAdapter';
