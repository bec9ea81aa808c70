/*
 * Fetches the picture, draws it in its new size on a canvas outside the page, and hands the
 * resulting JPEG to `pageFile` for an address.
 */
import {pageFile} from '../pageFile.web';
import {fitWithin, type ImageResizer} from './types';

export const imageResizer: ImageResizer = {
  async resize(uri, options) {
    const original = await fetch(uri).then(answer => answer.blob());
    const picture = await createImageBitmap(original);
    const size = fitWithin(picture, options);
    const canvas = new OffscreenCanvas(size.width, size.height);
    // The last two numbers scale the whole picture to the canvas; without them a larger one would
    // be cut off.
    canvas.getContext('2d')?.drawImage(picture, 0, 0, size.width, size.height);
    const resized = await canvas.convertToBlob({type: 'image/jpeg', quality: options.quality});
    return {...pageFile(resized, 'photo.jpg'), ...size};
  },
};
