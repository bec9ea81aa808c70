import {Directory, Paths} from 'expo-file-system';

/** Removes a folder under the device's cache with all that it holds; it may be missing. */
export const removeCacheFolder = async (name: string) => {
  const folder = new Directory(Paths.cache, name);
  if (folder.exists) {
    folder.delete();
  }
};
