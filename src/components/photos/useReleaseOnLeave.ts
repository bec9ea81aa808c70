import type {ImageLoadEventData} from 'expo-image';
import {useEffect, useRef} from 'react';
import {imageCache} from '@/platform/imageCache';

/** The `onLoad` of a large photo, so that its memory is given back when the component goes. */
export const useReleaseOnLeave = () => {
  const loaded = useRef<string>(undefined);
  useEffect(
    () => () => {
      if (loaded.current) {
        imageCache.release(loaded.current);
      }
    },
    [],
  );
  return ({source}: ImageLoadEventData) => {
    loaded.current = source.url;
  };
};
