import {useEffect, useState} from 'react';
import {useInvitedStudents} from '@/hooks/benefits';
import {useIsFocused, useNavigation, useRouteParams} from '@/hooks/navigation';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {handleDailyDropDeepLink} from '@/services/dailyDrop/routing';
import {useDrawEnd} from '../kit/phaseEnds';
import {useAnalytics} from './useAnalytics';

export const useDrawHome = () => {
  const navigation = useNavigation();
  const {onComplete} = useRouteParams<'DailyDrop'>();
  const {startDate} = useDailyDropConfig();
  const drawEnd = useDrawEnd();
  const friends = useInvitedStudents();
  const analytics = useAnalytics({isNoFriends: friends.length === 0});
  useEffect(() => analytics.trackShowPage(), [analytics]);

  const complete = useEffectEvent(() => onComplete?.());
  useEffect(() => () => complete(), []);

  // Whoever reads the rules or a friend's profile at that moment is led on when they come back.
  // The screen stays until the way is decided: the member could turn to something else meanwhile.
  const {close} = useScreenEnd();
  const leave = useEffectEvent(() => close());
  const [hasDrawEnded, setDrawEnded] = useState(false);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (hasDrawEnded && isFocused) {
      handleDailyDropDeepLink(navigation.isFocused, leave);
    }
  }, [hasDrawEnded, isFocused, navigation]);

  return {
    isLoading: !startDate,
    drawEnd,
    friends,
    analytics,
    endDraw: () => setDrawEnded(true),
    openRules: () => {
      navigation.navigate('DailyDropRules');
      analytics.trackOpenRules();
    },
  };
};
