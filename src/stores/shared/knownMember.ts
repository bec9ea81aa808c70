import {context} from '../context';

/** Another member's record, from the first model that holds one. */
export const getKnownMember = (userId: string) =>
  context.contacts.store.getState().contacts.get(userId)?.['user-details'] ??
  context.likes.store.getState().likes.get(userId)?.['user-details'] ??
  context.profileVisitors.store.getState().profileVisitors.get(userId)?.['user-details'] ??
  context.feed.store.getState().users[userId] ??
  context.users.store.getState().users[userId];
