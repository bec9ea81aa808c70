import {useTimer} from '@/hooks/useTimer';

/** "06:59:59", second by second; the hours go beyond 24. */
export const useCountdownText = (endTime: Date, onFinish?: () => void) => {
  const {hours, minutes, seconds} = useTimer({endTime, onFinish});
  return Number.isNaN(endTime.getTime()) ? '--:--:--' : `${hours}:${minutes}:${seconds}`;
};
