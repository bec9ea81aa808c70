/*
 * Shows a full-page dialog with a viewfinder and buttons, and answers through one promise.
 * `mediaType` decides which buttons appear; a photo, a stopped recording and a cancel all end in
 * `finish`, which takes the dialog away and resolves. While a video is recorded, a single Stop
 * button replaces the others, and a timer does the same work when the time is up.
 */
import {openViewfinder} from '../camera/viewfinder.web';
import type {PickedAsset, PickerOptions, PickerResponse} from './types';

const button = (text: string, press: () => void) => {
  const element = document.createElement('button');
  element.textContent = text;
  element.style.cssText =
    'min-height: 48px; padding: 0 20px; border: 0; border-radius: 24px; background: #fff; color: #101014; font: 600 16px system-ui, sans-serif';
  element.addEventListener('click', press);
  return element;
};

/**
 * The file name is what follows the last slash; without a slash `lastIndexOf` gives -1, and the
 * whole path is the name.
 */
const toAsset = (path: string, type: string, details: Partial<PickedAsset>): PickerResponse => ({
  assets: [{uri: path, fileName: path.slice(path.lastIndexOf('/') + 1), type, ...details}],
});

/** Plays the camera application of a phone, over the whole page. */
export const openSystemCamera = ({mediaType, cameraType = 'back', durationLimit}: PickerOptions) =>
  new Promise<PickerResponse>(resolve => {
    const camera = document.createElement('dialog');
    camera.setAttribute('aria-label', 'Camera');
    camera.style.cssText =
      'box-sizing: border-box; width: 100%; height: 100%; max-width: none; max-height: none; margin: 0; border: 0; padding: 0; background: #000';
    const viewfinder = openViewfinder(cameraType, () => {});
    const buttons = document.createElement('div');
    buttons.style.cssText =
      'position: absolute; inset: auto 0 32px; display: flex; justify-content: center; gap: 12px';

    const finish = (response: PickerResponse) => {
      viewfinder.close();
      camera.close();
      camera.remove();
      resolve(response);
    };
    const takePhoto = async () => {
      const {path, width, height} = await viewfinder.takePhoto();
      finish(toAsset(path, 'image/jpeg', {width, height}));
    };
    const record = () => {
      const end = viewfinder.record(true);
      const stop = async () => {
        clearTimeout(limit);
        const {path, duration} = await end();
        // A path that ends in `.mp4` gives the type `video/mp4`.
        finish(toAsset(path, `video/${path.slice(path.lastIndexOf('.') + 1)}`, {duration}));
      };
      // `stop` can name `limit` before this line because it runs only later, from the timer or a
      // press. Without a `durationLimit` the timer waits 60 × 1000 ms.
      const limit = setTimeout(stop, (durationLimit ?? 60) * 1000);
      buttons.replaceChildren(button('Stop', stop));
    };

    buttons.append(button('Cancel', () => finish({didCancel: true})));
    if (mediaType !== 'video') {
      buttons.append(button('Photo', takePhoto));
    }
    if (mediaType !== 'photo') {
      buttons.append(button('Video', record));
    }
    // Escape reaches a modal dialog as this event and not as a press of Cancel; without it the
    // promise would stay unanswered.
    camera.addEventListener('cancel', () => finish({didCancel: true}));
    camera.append(viewfinder.element, buttons);
    document.body.append(camera);
    camera.showModal();
  });
