import {Image} from 'expo-image';
import {ignoreFailure} from '@/core/guard';
import type {ImageCache, ImageRequest} from './types';

// One session signs them all.
const prefetch = (images: ImageRequest[]) =>
  Image.prefetch(
    images.map(({uri}) => uri),
    {cachePolicy: 'memory-disk', headers: images[0]?.headers},
  ).catch(ignoreFailure);

export const imageCache: ImageCache = {
  // The first is needed first, and has the connection to itself.
  preload: async images => {
    await prefetch(images.slice(0, 1));
    if (images.length > 1) {
      await prefetch(images.slice(1));
    }
  },
};
