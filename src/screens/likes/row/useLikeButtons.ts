/*
 * Supplies the button handlers for a liker's row: each acts first, through the likes store,
 * `useLikeActions` or the chat, and then reports the click with the user id and row index. All
 * three are wrapped in `unlessAccountHidden`.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {DisplayPlace} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {useLikeActions} from '@/screens/cardActions/useLikeActions';
import type {RowMember} from '@/screens/memberRows/MemberRow';
import type {RowButtonsProps} from '@/screens/memberRows/RowButtons';
import {context} from '@/stores/context';
import {goToLikerChat} from './goToLikerChat';

/** What the presses on the buttons of a like do. */
export const useLikeButtons = ({
  user,
  rowIndex,
  isLikedByMe,
  isMatch,
}: RowMember): RowButtonsProps => {
  const {userId, isAi} = user;
  const {actions} = context.likes;
  const track = (event: RedevuEvents) =>
    Redevu.trackEvent(event, {Holder_id: userId, step: rowIndex});

  // Runs when the like has succeeded, not at the press: `like` reports the click, and this reports
  // the match after adding the member to the matches.
  const onLikeSuccess = () => {
    actions.addUserToMatchesId({userId});
    Redevu.trackEvent(RedevuEvents.LikedYouUsersMatchShowPage, {holder_id: userId});
  };
  const {isLiked, handleLike} = useLikeActions({userId, place: DisplayPlace.Likes, onLikeSuccess});

  const hide = () => {
    withLayoutAnimation(actions.deleteLike)(userId);
    track(RedevuEvents.LikedYourClickClose);
  };
  const like = () => {
    handleLike();
    track(RedevuEvents.LikedYouClickLike);
  };
  const chat = () => {
    goToLikerChat(userId);
    track(RedevuEvents.LikedYourClickChat);
  };

  // Any one of the three flags is enough to take liking away: `isLiked` comes from the like action
  // used here, the other two from the row's data.
  return {
    canLike: !isLiked && !isLikedByMe && !isMatch,
    onHide: unlessAccountHidden(hide),
    onLike: unlessAccountHidden(like, isAi),
    onChat: unlessAccountHidden(chat, isAi),
  };
};
