import {MessagesError} from '@/api/adapters';
import type {MessagesState} from '@/stores/messages/messagesState';

export const isStop = (error: MessagesError | undefined) =>
  error === MessagesError.ExplicitContent || error === MessagesError.NoFace;

/** What safe mode or the check of a selfie holds back in one chat, the newest first. */
export const stoppedMessages = ({users, errorsByMessageTag}: MessagesState, userId: string) =>
  Object.entries(errorsByMessageTag)
    .flatMap(([tag, {errorType}]) => {
      const message = users[userId]?.messages.get(tag);
      return message && isStop(errorType) ? [{message, errorType}] : [];
    })
    .sort((one, other) => other.message.timestamp - one.message.timestamp);

/** A stopped edit sets the error like a stopped message, but leaves no record. */
export const isEditStopped = (before: MessagesState, now: MessagesState) =>
  now.error === MessagesError.ExplicitContent &&
  before.error !== now.error &&
  before.errorsByMessageTag === now.errorsByMessageTag;
