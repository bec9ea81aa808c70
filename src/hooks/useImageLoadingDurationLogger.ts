/*
 * Times a photo from the start of its loading to its end and logs it when that took more than five
 * seconds, or when it failed. `isLoading` is true from the first render and ends either way.
 */
import {useRef, useState} from 'react';
import {Logger, LoggerMessages} from '@/core/logging';
import {timeInterval} from '@/core/timeInterval';

const LONG = 5 * timeInterval.second;

/** Logs photos that load for long or not at all. */
export const useImageLoadingDurationLogger = (service: string) => {
  // Holds a single start, so one call of the hook times one photo at a time.
  const start = useRef(0);
  const [isLoading, setLoading] = useState(true);

  const onLoadStart = () => {
    start.current = Date.now();
    setLoading(true);
  };
  const onLoadEnd = (basename: string) => () => {
    const duration = Date.now() - start.current;
    if (duration > LONG) {
      const payload = {duration, basename};
      Logger.shared().log({service, message: LoggerMessages.ImageLoadDuration, payload});
    }
    setLoading(false);
  };
  const onLoadError = (basename: string) => () => {
    Logger.shared().log({service, message: LoggerMessages.FastImageError, payload: {basename}});
    setLoading(false);
  };
  return {onLoadStart, onLoadEnd, onLoadError, isLoading};
};
