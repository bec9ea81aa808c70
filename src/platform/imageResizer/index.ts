/*
 * Renders the picture, scales it down where it exceeds the limits, and saves a JPEG whose address,
 * name and measures are returned.
 */
import {fitWithin, type ImageResizer} from './types';

export const imageResizer: ImageResizer = {
  async resize(uri, options) {
    const {ImageManipulator, SaveFormat} = await import('expo-image-manipulator');
    const original = await ImageManipulator.manipulate(uri).renderAsync();
    // A picture of 4000 × 3000 within 1000 × 1000 has a scale of 0.25 and becomes 1000 × 750.
    const size = fitWithin(original, options);
    const fitting =
      size.width === original.width
        ? original
        : await ImageManipulator.manipulate(original).resize(size).renderAsync();
    const saved = await fitting.saveAsync({format: SaveFormat.JPEG, compress: options.quality});
    const name = saved.uri.slice(saved.uri.lastIndexOf('/') + 1);
    return {uri: saved.uri, name, width: saved.width, height: saved.height};
  },
};
