/*
 * Draws the first picture of a video onto a canvas and gives the address of a JPEG made of it. The
 * promise follows the element's events: loaded data leads to a tiny seek, and the end of that seek
 * means there is a picture to draw.
 */
import {pageFile} from '../pageFile.web';
import type {MakeThumbnail} from './types';

export const makeThumbnail: MakeThumbnail = async uri => {
  const video = document.createElement('video');
  try {
    await new Promise((resolve, reject) => {
      // A video that has only been loaded may still draw nothing.
      video.onloadeddata = () => Object.assign(video, {currentTime: 0.001});
      video.onseeked = resolve;
      video.onerror = () => reject(new Error('The video cannot be read'));
      // The address is set last, when the handlers are already in place.
      Object.assign(video, {muted: true, preload: 'auto', src: uri});
    });
    const canvas = new OffscreenCanvas(video.videoWidth, video.videoHeight);
    canvas.getContext('2d')?.drawImage(video, 0, 0);
    const content = await canvas.convertToBlob({type: 'image/jpeg', quality: 0.8});
    return pageFile(content, 'thumbnail.jpg').uri;
  } finally {
    video.removeAttribute('src');
    video.load();
  }
};
