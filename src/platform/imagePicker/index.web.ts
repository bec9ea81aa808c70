import {readFile} from './readFile.web';
import {openSystemCamera} from './systemCamera.web';
import type {ImagePicker, PickerResponse} from './types';

export type {PickableMedia, PickedAsset, PickerOptions, PickerResponse} from './types';

const ACCEPTED = {photo: 'image/*', video: 'video/*', mixed: 'image/*,video/*'};

export const imagePicker: ImagePicker = {
  launchCamera: openSystemCamera,

  /** The files of the computer take the place of the photo library. */
  launchImageLibrary: options =>
    new Promise<PickerResponse>((resolve, reject) => {
      // The browser opens its window only soon after a press, and would otherwise say nothing.
      if (navigator.userActivation?.isActive === false) {
        resolve({errorCode: 'others', errorMessage: 'The library opens only after a press.'});
        return;
      }
      const input = document.createElement('input');
      Object.assign(input, {type: 'file', accept: ACCEPTED[options.mediaType]});
      input.addEventListener('cancel', () => resolve({didCancel: true}));
      input.addEventListener('change', () => {
        const file = input.files?.[0];
        if (file) {
          readFile(file, options).then(asset => resolve({assets: [asset]}), reject);
        } else {
          resolve({didCancel: true});
        }
      });
      input.click();
    }),
};
