import {EMPTY, map} from 'rxjs';
import {unwrap} from '@/core/streams';
import {useObservable} from '@/hooks/useObservable';
import type {Contact} from '@/stores/contacts/contactsState';
import {context} from '@/stores/context';
import {channelPreviewText, previewText} from './previewText';

/** A refresh empties the channel for a moment; the line stays meanwhile. */
const postText$ = (postId: string) =>
  context.orvelChat.selectors.getMessageById$(postId).pipe(
    unwrap(),
    map(post => channelPreviewText(post, context.user.profile.selectors.name)),
  );

export const usePostText = (postId: unknown) =>
  useObservable(() => (postId ? postText$(String(postId)) : EMPTY), [postId], undefined);

/** The line below a contact's name. The official channel's message only names its post. */
export const useMessageText = (contact: Contact, isChannel: boolean) => {
  const postId = isChannel ? contact.payload.meta['channel-message-id'] : undefined;
  return usePostText(postId) ?? previewText(contact);
};
