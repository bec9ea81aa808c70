/*
 * Opens the chat with a liker, handing over the like that the store holds under that id.
 */
import {goToChat} from '@/screens/chat/goToChat';
import {context} from '@/stores/context';

export const goToLikerChat = (userId: string) =>
  goToChat(userId, context.likes.selectors.likes.get(userId));
