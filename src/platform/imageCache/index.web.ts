import {ignoreFailure} from '@/core/guard';
import type {ImageCache} from './types';

/** Photos are asked for with the session's token, so the browser's own preloading cannot do it. */
export const imageCache: ImageCache = {
  // In turn: the first is needed first, and a browser has only six connections to a host.
  preload: async images => {
    for (const {uri, headers} of images) {
      await fetch(uri, {headers, priority: 'high'})
        .then(answer => answer.blob())
        .catch(ignoreFailure);
    }
  },
};
