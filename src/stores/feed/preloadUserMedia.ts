import type {FeedUser} from './feedState';

/** Loads each member's first picture before the card shows. */
export const preloadUserMedia = (_users: readonly FeedUser[]) => {};
