import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {ENTRANCE_TIME} from '@/components/modals/useModalAnimation';
import {actionButtonSparkTrigger} from '@/core/state';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useIsMyPartner} from '@/hooks/member';
import {useAreVisitsRecorded} from '@/hooks/useAreVisitsRecorded';
import type {RedevuRouteParam} from '@/navigation/analyticsNames';
import {context} from '@/stores/context';

/** What an open popup does by itself. */
export const useBackgroundTasks = (userId: string, sourceFrom: RedevuRouteParam | undefined) => {
  const isMyPartner = useIsMyPartner(userId);
  const isVisit = useAreVisitsRecorded() && !isMyPartner;
  const isFocused = useIsFocused();

  useEffect(() => {
    const timer = setTimeout(() => triggerHapticFeedback(), ENTRANCE_TIME);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    Redevu.trackEvent(RedevuEvents.ProfilePopupShown, {source_from: sourceFrom});
  }, [sourceFrom]);

  useEffect(() => {
    if (isVisit) {
      context.users.actions.examine(userId);
    }
  }, [userId, isVisit]);

  useEffect(() => {
    if (isFocused) {
      return () => actionButtonSparkTrigger.setUserId(null);
    }
  }, [isFocused]);
};
