// Takes the place of the image library's `web/hooks` in a browser (metro.config.js). The library
// keeps the data of every picture that it has shown; here that goes with the picture's view.
import type {ImageSource} from 'expo-image';
import type * as Hooks from 'expo-image/build/web/hooks';
import {useEffect} from 'react';

// Not imported: the library's sources do not pass our compiler.
const {
  useHeaders: useFetchedSource,
  useImageHashes: useDrawnHashes,
}: typeof Hooks = require('expo-image/src/web/hooks');

const useReleased = (copy: string | undefined) =>
  useEffect(() => (copy ? () => URL.revokeObjectURL(copy) : undefined), [copy]);

export const useImageHashes = (source: ImageSource | null | undefined) => {
  const hashes = useDrawnHashes(source);
  useReleased(hashes.isImageHash ? hashes.resolvedSource?.uri : undefined);
  return hashes;
};

/** An `img` sends no headers, so the library fetches a source that has some and shows a copy. */
export const useHeaders = (...given: Parameters<typeof useFetchedSource>) => {
  const fetched = useFetchedSource(...given);
  useReleased(given[0]?.headers && fetched?.uri);
  return fetched;
};
