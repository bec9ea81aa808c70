import {useEffect, useState} from 'react';
import {timeInterval} from '@/core/timeInterval';
import {timeLeft} from './timeLeft';
import {useEffectEvent} from './useEffectEvent';

type TimerSettings = {
  /** Now, unless it is given. */
  endTime?: Date;
  /** Called once for each end. */
  onFinish?: () => void;
};

const isOver = ({hours, minutes, seconds}: ReturnType<typeof timeLeft>) =>
  hours === '00' && minutes === '00' && seconds === '00';

/** Counts down to a time, second by second. */
export const useTimer = ({endTime, onFinish}: TimerSettings) => {
  // Callers make a new date of the same time at each render.
  const end = endTime?.getTime();
  const [value, setValue] = useState(() => timeLeft(new Date(), endTime ?? new Date()));
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    const endDate = new Date(end ?? Date.now());
    const interval = setInterval(() => {
      const left = timeLeft(new Date(), endDate);
      setValue(left);
      if (isOver(left)) {
        clearInterval(interval);
        finish();
      }
    }, timeInterval.second);
    return () => clearInterval(interval);
  }, [end]);
  return value;
};
