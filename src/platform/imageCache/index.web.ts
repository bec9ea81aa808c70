import {ignoreFailure} from '@/core/guard';
import type {ImageCache} from './types';

/** Photos are asked for with the session's token, so the browser's own preloading cannot do it. */
export const imageCache: ImageCache = {
  preload: images =>
    images.forEach(({uri, headers}) => {
      fetch(uri, {headers, priority: 'high'}).catch(ignoreFailure);
    }),
  // The image library makes an address for each photo that it fetched, and never gives it up.
  release: url => URL.revokeObjectURL(url),
};
