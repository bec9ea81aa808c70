/*
 * Decides what a post's button does when it is pressed. The cases that depend on hooks or on this
 * screen's focus are handled here, and the rest go to openButtonRoute. The returned isLoading
 * speaks for the special offer only; an invitation or a draw under way does not change it.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useNavigation} from '@/hooks/navigation';
import {useAction} from '@/hooks/useAction';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import {handleDailyDropDeepLink} from '@/services/dailyDrop/routing';
import {useHandleBuyPremiumSpecialOffer} from '../../messages/specialOffer/useHandleBuyPremiumSpecialOffer';
import {openButtonRoute} from './openButtonRoute';
import {parseButtonUrl} from './parseButtonUrl';

export const useButtonUrlHandler = () => {
  const navigation = useNavigation();
  const {openAddMediaActionsSheet} = useAddMediaActions();
  const {handleBuyPremiumSpecialOffer, isLoading} = useHandleBuyPremiumSpecialOffer();
  const {run: inviteStudent} = useAction(() => shareInviteStudentLink());
  // The way to the draw takes several answers, and the member may leave meanwhile.
  const {run: openDraw} = useAction(() => handleDailyDropDeepLink(() => navigation.isFocused()));

  const handleUrl = (url = '', aiDecision?: string) => {
    // An address such as '//' yields no route, and the press then does nothing.
    const {route, params} = parseButtonUrl(url);
    // The button acts a moment after its press, when the channel may have been left.
    if (!route || !navigation.isFocused()) {
      return;
    }
    // AccountTab opens the sheet for adding media only on a post with a moderation result. Without
    // one the same route falls to the last branch and opens the tab, so this test has to come
    // before it.
    if (route === 'AccountTab' && aiDecision) {
      openAddMediaActionsSheet();
      Redevu.trackEvent(RedevuEvents.OrvelChatMessagePhotoModerationClickNext, {
        result: aiDecision,
      });
    } else if (route === 'BuyPremiumSpecialOffer') {
      handleBuyPremiumSpecialOffer();
    } else if (route === 'ShareOrvelStudents') {
      inviteStudent();
    } else if (route === 'DailyDrop') {
      openDraw();
    } else {
      openButtonRoute(route, params);
    }
  };
  return {handleUrl, isLoading};
};
