/*
 * Runs a camera on a web page, with a drawn person as its picture until a real camera's stream is
 * there. Both start at once and share `seen`, the element that is shown and photographed, and
 * `stream`, which stays undefined without a real camera. Photos copy the current picture,
 * recordings take the stream or else the canvas, and both end as page files. The caller must call
 * `close`, which ends the drawing and lets the real camera go.
 */
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import {pageFile} from '../pageFile.web';
import {pagePermissions} from '../permissions/pagePermissions.web';
import {loadFriend} from './friends.web';
import type {CameraDevice, CameraPhoto, CameraVideo} from './types';

const PHOTO = {width: 900, height: 1200};
/** Without a graphics card, moving pictures of a photo's size make the screen stutter. */
const LIVE = {width: 450, height: 600};
const FRAMES_PER_SECOND = 30;
/**
 * In milliseconds.
 */
const LONGEST_START = 10_000;

const fill = <Element extends HTMLElement>(element: Element) => {
  Object.assign(element.style, {
    width: '100%',
    height: '100%',
    objectFit: 'cover',
    display: 'block',
  });
  return element;
};

/** The camera of the computer, if there is one and its owner allows it. */
const openRealCamera = async (position: CameraDevice['position']) => {
  // `mediaDevices` is missing on pages without a secure connection, which then counts as having no
  // camera.
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  if (!devices.some(({kind}) => kind === 'videoinput')) {
    return undefined;
  }
  return navigator.mediaDevices.getUserMedia({
    video: {facingMode: position === 'front' ? 'user' : 'environment'},
    audio: pagePermissions.all().microphone === 'granted',
  });
};

const showStream = async (stream: MediaStream) => {
  const video = fill(document.createElement('video'));
  Object.assign(video, {srcObject: stream, muted: true, playsInline: true});
  await video.play();
  return video;
};

/**
 * What a browser's camera sees, in an element of its own: a friendly face, drawn and moving, until
 * a real camera takes its place.
 */
export const openViewfinder = (position: CameraDevice['position'], onReady: () => void) => {
  const element = fill(document.createElement('div'));
  const canvas = fill(document.createElement('canvas'));
  Object.assign(canvas, LIVE);
  element.append(canvas);
  let stream: MediaStream | undefined;
  // Once this is no longer the canvas, the drawing loop ends by itself.
  let seen: HTMLCanvasElement | HTMLVideoElement = canvas;
  let frames = 0;
  let isClosed = false;

  loadFriend(position).then(draw => {
    const start = performance.now();
    let last = 0;
    const next = (now: number) => {
      if (isClosed || seen !== canvas) {
        return;
      }
      // 30 ms, a little less than the 33.3 of a frame. On a screen with 60 pictures a second every
      // second one is drawn; with the exact value, a slightly early one would be skipped and the
      // rate would drop.
      if (now - last > 900 / FRAMES_PER_SECOND) {
        last = now;
        draw(canvas, (now - start) / 1000);
      }
      frames = requestAnimationFrame(next);
    };
    draw(canvas, 0);
    next(start);
    onReady();
  });

  openRealCamera(position).then(async real => {
    stream = real;
    if (real && !isClosed) {
      seen = await showStream(real);
      element.replaceChildren(seen);
    }
    // The stream may come after the viewfinder was closed. The first `close` had no tracks to stop
    // then, so it runs again, or the computer's camera would stay on.
    if (isClosed) {
      close();
    }
  }, ignoreFailure);

  const close = () => {
    isClosed = true;
    cancelAnimationFrame(frames);
    for (const track of stream?.getTracks() ?? []) {
      track.stop();
    }
    element.remove();
  };

  const takePhoto = async (): Promise<CameraPhoto> => {
    // A real camera gives photos in its own size; the drawn picture is enlarged from 450 by 600 to
    // 900 by 1200.
    const size =
      seen instanceof HTMLVideoElement ? {width: seen.videoWidth, height: seen.videoHeight} : PHOTO;
    const photo = new OffscreenCanvas(size.width, size.height);
    photo.getContext('2d')?.drawImage(seen, 0, 0, size.width, size.height);
    const content = await photo.convertToBlob({type: 'image/jpeg', quality: 0.9});
    return {path: pageFile(content, 'photo.jpg').uri, ...size};
  };

  /** Gives the function that ends it. */
  const record = (hasAudio: boolean) => {
    const type = MediaRecorder.isTypeSupported('video/mp4') ? 'mp4' : 'webm';
    // The canvas has no sound, so without a real camera the video is silent even with `hasAudio`.
    const source = stream ?? canvas.captureStream(FRAMES_PER_SECOND);
    const tracks = hasAudio ? source.getTracks() : source.getVideoTracks();
    const recorder = new MediaRecorder(new MediaStream(tracks), {mimeType: `video/${type}`});
    const parts: Blob[] = [];
    const start = performance.now();
    recorder.ondataavailable = ({data}) => parts.push(data);
    const hasBegun = new Promise(resolve => recorder.addEventListener('start', resolve));
    const hasEnded = new Promise(resolve => recorder.addEventListener('stop', resolve));
    recorder.start();
    return async (): Promise<CameraVideo> => {
      // Taken before the wait below, so that a slow start does not lengthen it further.
      const duration = (performance.now() - start) / 1000;
      // A busy computer takes seconds over the first picture, and would end with an empty file.
      await within(LONGEST_START, hasBegun).catch(ignoreFailure);
      recorder.stop();
      // The recorder hands over its last data before it reports the stop; only then is `parts`
      // complete.
      await hasEnded;
      const content = new Blob(parts, {type: `video/${type}`});
      if (content.size === 0) {
        throw new Error('Nothing was recorded');
      }
      return {path: pageFile(content, `video.${type}`).uri, duration};
    };
  };

  return {element, close, takePhoto, record};
};

export type Viewfinder = ReturnType<typeof openViewfinder>;
