import {useState} from 'react';
import {closeScreen} from '@/components/modals/closeScreen';
import {listPause} from '@/components/pressPause/createPressPause';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useNavigation} from '@/hooks/navigation';
import {useIsAiBotFlow} from '@/hooks/tags';
import {useFlashMessageAction} from '@/hooks/useFlashMessageAction';
import {goToChat} from '@/screens/chat/goToChat';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {offerPopularMember} from '@/services/likes/offerPopularMember';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {replaySpark} from './ActionButtonSpark';
import {buttonsAnalytics, type CardFacts} from './buttonsAnalytics';
import {unlessAccountHidden} from './unlessAccountHidden';
import {useCanWriteFreely} from './useCanWriteFreely';
import {isOutOfReach, useLikeActions} from './useLikeActions';

export type FeedButtonsProps = CardFacts & {
  name?: string;
  isGallery?: boolean;
  /** Besides the contacts, which always count. */
  hasChatWithUser?: boolean;
  isAiUser?: boolean;
};

/** What the presses on a feed card's buttons do. */
export const useFeedButtons = (card: FeedButtonsProps) => {
  const {userId, place, name = '', isGallery, hasChatWithUser, isAiUser} = card;
  const navigation = useNavigation();
  const {isLiked, handleLike, handleHide} = useLikeActions({userId, place});
  const {goToChatWithFlashMessage} = useFlashMessageAction();
  const canWriteFreely = useCanWriteFreely(userId, hasChatWithUser);
  const isBlocked = useIsWaitingListBlocked();
  const isAiBotFlow = useIsAiBotFlow();
  // An id, as the list hands the card to another member before the server has answered.
  const [hidingId, setHidingId] = useState<string>();
  const isHiding = hidingId === userId;
  const analytics = buttonsAnalytics(card);

  const onceLetIn = (press: () => void) => () => {
    if (isBlocked) {
      WaitingListHandlerService.shared().handleWaitListState();
    } else if (isAiBotFlow) {
      QuizFillingHelper.continueQuiz();
    } else {
      press();
    }
  };

  const like = () => {
    handleLike();
    analytics.trackClickLike();
    replaySpark(userId);
  };

  const chat = () => {
    if (!canWriteFreely) {
      goToChatWithFlashMessage({userId, name, isChatModal: true});
      analytics.trackClickFlashMessage();
    } else if (isOutOfReach(userId)) {
      offerPopularMember(userId);
    } else {
      goToChat(userId, context.likes.selectors.likes.get(userId), {isModal: true});
    }
  };

  const hide = () => {
    if (isHiding) {
      return;
    }
    if (isLiked) {
      context.feed.actions.removeUserFromList({userId});
    } else {
      setHidingId(userId);
      handleHide(() => setHidingId(id => (id === userId ? undefined : id)));
    }
    if (isGallery) {
      // The card below has the same buttons in the same place.
      listPause.begin();
      closeScreen(navigation);
    }
    analytics.trackClickDislike();
  };

  return {
    isLiked,
    canLike: !isLiked && !isHiding,
    canHide: !isBlocked,
    like: listPause.unlessOn(unlessAccountHidden(onceLetIn(like), isAiUser)),
    chat: listPause.unlessOn(unlessAccountHidden(chat, isAiUser)),
    hide: listPause.unlessOn(unlessAccountHidden(onceLetIn(hide))),
  };
};
