// Takes the place of the image library's `web/hooks` in a browser (metro.config.js). The library
// keeps the data of every picture that it has shown; here that goes with the picture's view. And it
// makes each blur a file by way of two canvases, which costs a scrolling list a frame.
import {isBlurhashValid} from 'blurhash';
import type {ImageSource} from 'expo-image';
import type * as Hooks from 'expo-image/build/web/hooks';
import {useEffect, useMemo} from 'react';
import {blurhashPicture} from './blurhashPicture';

// Not imported: the library's sources do not pass our compiler.
const {useHeaders: useFetchedSource}: typeof Hooks = require('expo-image/src/web/hooks');

const BLURHASH = 'blurhash:/';
/** The hash holds only a few colours; the browser smooths between the pixels. */
const BLUR_SIZE = 32;

const sideOf = (length?: number | null) => Math.min(length || BLUR_SIZE, 4 * BLUR_SIZE);

export const useImageHashes = (source: ImageSource | null | undefined) => {
  const {uri = '', width, height} = source ?? {};
  const hash = uri.startsWith(BLURHASH) ? uri.slice(BLURHASH.length) : undefined;
  const blur = useMemo(
    () =>
      hash && isBlurhashValid(hash).result
        ? {uri: blurhashPicture(hash, sideOf(width), sideOf(height))}
        : null,
    [hash, width, height],
  );
  const isImageHash = hash !== undefined;
  return {resolvedSource: isImageHash ? blur : source, isImageHash};
};

/** An `img` sends no headers, so the library fetches a source that has some and shows a copy. */
export const useHeaders = (...given: Parameters<typeof useFetchedSource>) => {
  const fetched = useFetchedSource(...given);
  const copy = given[0]?.headers && fetched?.uri;
  useEffect(() => (copy ? () => URL.revokeObjectURL(copy) : undefined), [copy]);
  return fetched;
};
