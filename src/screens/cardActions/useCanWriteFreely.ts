import {useIsFreeFlashExperiment} from '@/hooks/member';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';

/** Whether the chat with a member opens without a paid flash message. */
export const useCanWriteFreely = (userId: string, hasChatWithUser?: boolean) => {
  const hasChat = useHasChatWith(userId, hasChatWithUser);
  const isFreeFlash = useIsFreeFlashExperiment();
  const hasLikedMe = useStore(context.likes.store, state => state.likedMeIds.get(userId));
  return hasChat || isFreeFlash || Boolean(hasLikedMe);
};
