import {Image} from 'expo-image';
import {ignoreFailure} from '@/core/guard';
import type {ImageCache} from './types';

export const imageCache: ImageCache = {
  preload: images => {
    // One session signs them all.
    const headers = images[0]?.headers;
    Image.prefetch(
      images.map(({uri}) => uri),
      {cachePolicy: 'memory-disk', headers},
    ).catch(ignoreFailure);
  },
};
