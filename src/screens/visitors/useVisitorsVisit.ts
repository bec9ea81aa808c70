import {useCallback} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {actionButtonSparkTrigger} from '@/core/state';
import {useFocusEffect} from '@/hooks/navigation';
import {useSelector} from '@/hooks/useSelector';
import {trackFirstOpen} from '@/services/tracking/trackFirstOpen';
import {context} from '@/stores/context';

const enter = () => {
  const {userId} = context.identity.selectors;
  Redevu.trackEvent(RedevuEvents.VisitorsShowPage);
  if (userId) {
    trackFirstOpen('Visitors', userId);
  }
  return () => actionButtonSparkTrigger.setUserId(null);
};

/** Unlike likes, visits count as read as soon as the tab shows. */
export const useVisitorsVisit = () => {
  const unreadCount = useSelector(context.profileVisitors.selectors, 'unreadCount');

  useFocusEffect(enter);
  useFocusEffect(
    useCallback(() => {
      if (unreadCount > 0) {
        context.profileVisitors.actions.markAllAsRead();
      }
    }, [unreadCount]),
  );
};
