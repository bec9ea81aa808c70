import {ignoreFailure} from '../guard';

/** The blur hash of a picture on this device, or nothing when it cannot be worked out. */
export const encodeImageBlurHash = async (uri: string) => {
  try {
    const {blurHash} = await import('@/platform/blurHash');
    return (await blurHash.encode(uri)) ?? undefined;
  } catch {
    return undefined;
  }
};

/** Works in the background; what cannot be cleared goes with the next restart. */
export const clearBlurhashCache = () => {
  import('@/platform/blurHash').then(({blurHash}) => blurHash.clearCache()).catch(ignoreFailure);
};
