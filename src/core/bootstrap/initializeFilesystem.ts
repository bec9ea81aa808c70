import {removeCacheFolder} from '@/platform/cacheFolder';

/** Videos of chats are kept for one run of the application. */
export const initializeFilesystem = () =>
  removeCacheFolder('videos').then(
    () => true,
    () => false,
  );
