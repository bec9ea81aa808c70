import {context} from '../context';
import type {UserMediaSources} from './userMediaAdapter';

/** Another member's record, from the first model that holds one. */
export const getKnownMember = (userId: string) =>
  context.contacts.store.getState().contacts.get(userId)?.['user-details'] ??
  context.likes.store.getState().likes.get(userId)?.['user-details'] ??
  context.profileVisitors.store.getState().profileVisitors.get(userId)?.['user-details'] ??
  context.feed.store.getState().users[userId] ??
  context.users.store.getState().users[userId];

/** Another member's photos, from the first model that holds them. */
export const getKnownMedia = (userId: string): UserMediaSources | undefined =>
  context.contacts.store.getState().userMediaSources.get(userId) ??
  context.likes.store.getState().userMediaSources.get(userId) ??
  context.profileVisitors.store.getState().userMediaSources.get(userId) ??
  context.feed.store.getState().userMediaSources[userId] ??
  context.users.store.getState().userMediaSources[userId];
