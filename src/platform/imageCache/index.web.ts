import {ignoreFailure} from '@/core/guard';
import type {ImageCache} from './types';

/** Photos are asked for with the session's token, so the browser's own preloading cannot do it. */
export const imageCache: ImageCache = {
  preload: images =>
    images.forEach(({uri, headers}) => {
      fetch(uri, {headers, priority: 'high'}).catch(ignoreFailure);
    }),
};
