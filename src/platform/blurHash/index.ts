import {Image} from 'expo-image';
import {type BlurHash, COMPONENTS, LONGEST_SIDE} from './types';

export const blurHash: BlurHash = {
  encode: async uri => {
    const small = await Image.loadAsync(uri, {maxWidth: LONGEST_SIDE, maxHeight: LONGEST_SIDE});
    return Image.generateBlurhashAsync(small, COMPONENTS);
  },
  // The library keeps decoded hashes among its pictures.
  clearCache: () => Image.clearMemoryCache(),
};
