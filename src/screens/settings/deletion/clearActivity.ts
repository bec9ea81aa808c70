import {api} from '@/api';
import {DROPPED} from '@/core/dropped';
import {Flux} from '@/core/flux';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';

/** Likes, visitors and chats leave the phone once the server has cleared them. */
export const clearActivity = async () => {
  const isSameMember = Flux.shared().followMember();
  await api
    .user(getUserId())
    .events()
    .clear.orvel.delete()
    .finally(() => {
      if (!isSameMember()) {
        throw DROPPED;
      }
    });
  context.likes.actions.resetList();
  context.profileVisitors.actions.resetList();
  context.contacts.actions.resetList();
  context.orvelChat.actions.resetMessages();
  context.messages.actions.reset();
  context.myLikes.actions.reset();
};
