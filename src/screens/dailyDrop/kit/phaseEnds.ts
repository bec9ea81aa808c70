import {useMemo} from 'react';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import {claimEndOf, drawEndOf} from '@/services/dailyDrop/schedule';

// Worked out at each drawing, an end would move on to tomorrow before its countdown has noticed it.

/** The coming end of the draw, as it was when the component came or the configuration changed. */
export const useDrawEnd = () => {
  const {startDate, dailyDrawEndTime} = useDailyDropConfig();
  return useMemo(() => drawEndOf({startDate, dailyDrawEndTime}), [startDate, dailyDrawEndTime]);
};

/** The same for the end of the time in which a prize can be claimed. */
export const useClaimEnd = () => {
  const {startDate, dailyDrawClaimTime} = useDailyDropConfig();
  return useMemo(
    () => claimEndOf({startDate, dailyDrawClaimTime}),
    [startDate, dailyDrawClaimTime],
  );
};
