/*
 * Turns presses on a profile's like, chat and hide buttons into store actions, navigation and
 * analytics events. Each press takes one branch: a handler given by the opener comes first, then
 * the place or the match decides. Work that must wait for the screen to be gone is passed to
 * closeScreen as a callback. The handlers are returned wrapped in unlessAccountHidden, so the
 * buttons need no such check of their own.
 */
import {Redevu} from '@/analytics/Redevu';
import {RedevuEvents} from '@/analytics/RedevuEvents';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {closeScreen} from '@/components/modals/closeScreen';
import {finished} from '@/core/flux';
import {DisplayPlace} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useNavigation} from '@/hooks/navigation';
import {useAction} from '@/hooks/useAction';
import {useFlashMessageAction} from '@/hooks/useFlashMessageAction';
import {goToChat} from '@/screens/chat/goToChat';
import {context} from '@/stores/context';
import {replaySpark} from './ActionButtonSpark';
import {unlessAccountHidden} from './unlessAccountHidden';
import {useCanWriteFreely} from './useCanWriteFreely';
import {useLikeActions} from './useLikeActions';

export type ProfileButtonsOptions = {
  userId: string;
  name?: string;
  place: DisplayPlace;
  checkIfLiked?: boolean;
  isGallery?: boolean;
  isMatch?: boolean;
  /** Besides the contacts, which always count. */
  hasChatWithUser?: boolean;
  isAiUser?: boolean;
  /** Where the popup was opened from. */
  sourceFrom?: string;
  isProfileFromNotification?: boolean;
  onLikeSuccess?: () => void;
  /** Whoever opened the gallery likes and hides by itself, once the gallery has been closed. */
  customOnLike?: () => void;
  customOnDislike?: () => void;
  onMessageSent?: () => void;
};

/** What the presses on the buttons of the profile popup and of a member's gallery do. */
export const useProfileButtons = (options: ProfileButtonsOptions) => {
  const {userId, name = '', place, isMatch, isAiUser, customOnLike, customOnDislike} = options;
  const navigation = useNavigation();
  const {isLiked, handleLike, handleHide} = useLikeActions(options);
  const {goToChatWithFlashMessage} = useFlashMessageAction();
  const canWriteFreely = useCanWriteFreely(userId, options.hasChatWithUser);

  const close = (onClosed?: () => void) => closeScreen(navigation, onClosed);
  // Drops the event unless the place is Profile, so the handlers below can call it without looking
  // at the place.
  const track = (event: RedevuEvents) => {
    if (place === DisplayPlace.Profile) {
      Redevu.trackEvent(event, {source_from: options.sourceFrom});
    }
  };

  // The closing stands after the await, so a deletion that rejects leaves the profile open.
  const visitDeletion = useAction(
    async () => {
      await finished(done => context.profileVisitors.actions.deleteProfileVisitor(userId, done));
      close();
    },
    () => showSomethingWentWrongAlert(),
  );

  const like = () => {
    if (customOnLike) {
      // Returning here skips handleLike, the event and the spark, which would otherwise come on
      // top of the opener's own like.
      return close(customOnLike);
    }
    handleLike();
    track(RedevuEvents.ProfilePopupClickLike);
    replaySpark(userId);
  };

  const chat = () => {
    if (canWriteFreely || isMatch) {
      const {onMessageSent} = options;
      goToChat(userId, context.likes.selectors.likes.get(userId), {onMessageSent});
    } else {
      goToChatWithFlashMessage({userId, name});
      track(RedevuEvents.ProfilePopupClickFlashMessage);
    }
  };

  const hide = () => {
    // The order decides. A profile in Likes with isProfileFromNotification set has its like
    // deleted and never reaches handleHide, because the place is checked before the notification
    // flag. When no branch matches, the press just closes the screen.
    if (customOnDislike) {
      close(customOnDislike);
    } else if (place === DisplayPlace.Likes) {
      close(() => withLayoutAnimation(context.likes.actions.deleteLike)(userId));
    } else if (place === DisplayPlace.ProfileVisitors) {
      visitDeletion.run();
    } else if (options.isProfileFromNotification) {
      close(() => {
        handleHide();
        track(RedevuEvents.ProfilePopupClickDislike);
      });
    } else {
      close();
    }
  };

  return {
    isLikedOrMatched: isLiked || Boolean(isMatch),
    like: unlessAccountHidden(like, isAiUser),
    chat: unlessAccountHidden(chat, isAiUser),
    hide: unlessAccountHidden(hide),
  };
};
