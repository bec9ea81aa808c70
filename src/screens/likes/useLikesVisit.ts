import {useCallback} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {afterInteractions} from '@/core/afterInteractions';
import {Flux} from '@/core/flux';
import {useFocusEffect} from '@/hooks/navigation';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {resetCardCaches} from './resetCardCaches';

const trackShown = () => Redevu.trackEvent(RedevuEvents.LikedYourShowPage);

/** Likes stay new while the member looks at them: until the tab is left, or their number changes. */
export const useLikesVisit = () => {
  const unreadCount = useSelector(context.likes.selectors, 'unreadCount');

  useFocusEffect(trackShown);
  useFocusEffect(
    useCallback(() => {
      if (unreadCount === 0) {
        return;
      }
      const isSameMember = Flux.shared().followMember();
      afterInteractions(resetCardCaches);
      return () => {
        if (isSameMember()) {
          context.likes.actions.markAllAsRead();
        }
      };
    }, [unreadCount]),
  );
};
