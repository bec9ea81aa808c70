import {loadOnce} from './loadOnce';

/**
 * A component in a part of the script that is loaded later. Unlike `React.lazy` it can be asked for
 * again after a failure, and shows the moment it is there: `Suspense` waits for 0.3 s more.
 */
export const lazyPart = <Part>(load: () => Promise<Part>) => {
  let loaded: Part | undefined;
  return {
    loaded: () => loaded,
    load: loadOnce(async () => {
      loaded = await load();
      return loaded;
    }),
  };
};
