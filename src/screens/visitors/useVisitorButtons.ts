import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DisplayPlace} from '@/core/theme';
import {useFlashMessageAction} from '@/hooks/useFlashMessageAction';
import {animateNextLayout} from '@/platform/layoutAnimation';
import {replaySpark} from '@/screens/cardActions/ActionButtonSpark';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {useCanWriteFreely} from '@/screens/cardActions/useCanWriteFreely';
import {useLikeActions} from '@/screens/cardActions/useLikeActions';
import {goToChat} from '@/screens/chat/goToChat';
import type {RowMember} from '@/screens/memberRows/MemberRow';
import type {RowButtonsProps} from '@/screens/memberRows/RowButtons';
import {context} from '@/stores/context';

/** What the presses on the buttons of a visit do. */
export const useVisitorButtons = (member: RowMember): RowButtonsProps => {
  const {user, rowIndex, isLikedByMe, isInContacts, isMatch} = member;
  const {userId, name = ''} = user;
  const {actions, selectors} = context.profileVisitors;
  const {isLiked, handleLike} = useLikeActions({userId, place: DisplayPlace.ProfileVisitors});
  const {goToChatWithFlashMessage} = useFlashMessageAction();
  const canWriteFreely = useCanWriteFreely(userId, isInContacts);
  const track = (event: RedevuEvents) =>
    Redevu.trackEvent(event, {Holder_id: userId, step: rowIndex});

  const hide = () => {
    // The row goes only with the server's answer.
    actions.deleteProfileVisitor(userId, error =>
      error ? showSomethingWentWrongAlert() : animateNextLayout(),
    );
    track(RedevuEvents.VisitorsCardClickDislike);
  };
  const like = () => {
    handleLike();
    replaySpark(userId);
    track(RedevuEvents.VisitorsCardClickLike);
  };
  const chat = () => {
    if (canWriteFreely || isMatch) {
      goToChat(userId, selectors.profileVisitors.get(userId));
    } else {
      goToChatWithFlashMessage({userId, name});
      track(RedevuEvents.VisitorsCardClickFlashMessage);
    }
  };

  return {
    canLike: !isLiked && !isLikedByMe && !isMatch,
    onHide: unlessAccountHidden(hide),
    onLike: unlessAccountHidden(like),
    onChat: unlessAccountHidden(chat),
  };
};
