import {type BlurHash, COMPONENTS, LONGEST_SIDE} from './types';

const readPixels = async (uri: string) => {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height));
  const width = Math.max(1, Math.round(picture.width * scale));
  const height = Math.max(1, Math.round(picture.height * scale));
  const canvas = new OffscreenCanvas(width, height).getContext('2d');
  canvas?.drawImage(picture, 0, 0, width, height);
  return canvas?.getImageData(0, 0, width, height);
};

export const blurHash: BlurHash = {
  encode: async uri => {
    const [pixels, {encode}] = await Promise.all([readPixels(uri), import('blurhash')]);
    return pixels ? encode(pixels.data, pixels.width, pixels.height, ...COMPONENTS) : null;
  },
  // The page keeps none.
  clearCache: async () => {},
};
