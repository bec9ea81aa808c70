/*
 * Turns a chosen file into an asset: `pageFile` gives it an address, then a video is only
 * measured, while a photo is decoded to learn its size. A photo within both limits stays as it is;
 * a larger one goes through `imageResizer` and comes back as a JPEG.
 */
import {imageResizer} from '../imageResizer';
import {pageFile} from '../pageFile.web';
import type {PickedAsset, PickerOptions} from './types';

const readVideo = (uri: string) =>
  new Promise<Pick<PickedAsset, 'width' | 'height' | 'duration'>>((resolve, reject) => {
    const video = document.createElement('video');
    video.onloadedmetadata = () =>
      resolve({width: video.videoWidth, height: video.videoHeight, duration: video.duration});
    video.onerror = () => reject(new Error('The video cannot be read'));
    video.src = uri;
  });

/** A file of the computer as a phone's picker would give it: photos no larger than wanted. */
export const readFile = async (file: File, options: PickerOptions): Promise<PickedAsset> => {
  const {uri, name: fileName} = pageFile(file, file.name);
  const asset = {uri, fileName, type: file.type || undefined, fileSize: file.size};
  if (file.type.startsWith('video')) {
    return {...asset, ...(await readVideo(uri))};
  }
  const {width, height} = await createImageBitmap(file);
  if (width <= options.maxWidth && height <= options.maxHeight) {
    return {...asset, width, height};
  }
  // The answer has no `fileSize`, since the one known here belongs to the original. With limits of
  // 2000, a photo of 3000 × 1000 becomes 2000 × 667.
  const {name, ...resized} = await imageResizer.resize(uri, options);
  return {...resized, fileName: name, type: 'image/jpeg'};
};
