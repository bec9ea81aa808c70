/*
 * Makes the thumbnail with expo-video-thumbnails, which is imported only when one is asked for.
 */
import type {MakeThumbnail} from './types';

export const makeThumbnail: MakeThumbnail = async uri => {
  const {getThumbnailAsync} = await import('expo-video-thumbnails');
  return (await getThumbnailAsync(uri, {quality: 0.8})).uri;
};
