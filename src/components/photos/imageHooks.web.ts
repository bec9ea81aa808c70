// Takes the place of the image library's `web/hooks` in a browser (metro.config.js). The library
// keeps the data of every picture that it has shown, and goes on loading for views that have gone;
// here both end with the picture's view. And it makes each blur a file by way of two canvases, which
// costs a scrolling list a frame.
import {isBlurhashValid} from 'blurhash';
import type {ImageSource} from 'expo-image';
import type * as Hooks from 'expo-image/build/web/hooks';
import {useEffect, useMemo, useState} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {blurhashPicture} from './blurhashPicture';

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

const fetchPicture = async (uri: string, options: RequestInit) => {
  const answer = await fetch(uri, options);
  if (!answer.ok) {
    throw new Error(`A picture was answered with ${answer.status}`);
  }
  return answer.blob();
};

/** An `img` sends no headers, so a source that has some is fetched and a copy is shown. */
export const useHeaders: typeof Hooks.useHeaders = (source, cachePolicy, onError) => {
  const [copy, setCopy] = useState<string>();
  useEffect(() => (copy ? () => URL.revokeObjectURL(copy) : undefined), [copy]);

  const uri = source?.uri;
  // As text: callers make the same headers anew with each drawing.
  const headers = source?.headers && JSON.stringify(source.headers);
  const fail = useEffectEvent(() => onError?.forEach(tell => tell?.({source: source ?? null})));
  useEffect(() => {
    if (!uri || !headers) {
      return;
    }
    const loading = new AbortController();
    const {signal} = loading;
    const cache = cachePolicy === 'none' ? 'no-cache' : 'default';
    fetchPicture(uri, {headers: JSON.parse(headers), cache, signal}).then(
      data => signal.aborted || setCopy(URL.createObjectURL(data)),
      () => signal.aborted || fail(),
    );
    return () => loading.abort();
  }, [uri, headers, cachePolicy]);

  if (!headers) {
    return source;
  }
  return copy ? {...source, uri: copy} : null;
};
