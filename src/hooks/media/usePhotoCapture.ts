import {useCallback, useState} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {appConfig} from '@/core/config';
import {Flux} from '@/core/flux';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {
  cameraResponseToFileAdapter,
  mediaPickerResultToFileAdapter,
  type UploadFile,
} from '@/services/mediaPicker/fileAdapters';
import type {MediaPickerResult} from '@/services/mediaPicker/types';
import {useCamera} from './useCamera';

export const ScreenState = {TakePhoto: 0, ReadyToSend: 1, Uploading: 2} as const;
export type ScreenState = (typeof ScreenState)[keyof typeof ScreenState];

/**
 * A screen that takes one photo with the front camera, shows it and sends it. `pickedPhoto`, one
 * from the library, stands in place of the camera's.
 */
export const usePhotoCapture = (pickedPhoto?: MediaPickerResult) => {
  const {cameraRef, cameraDevice, flipCamera, photoFile, setPhotoFile, ...camera} = useCamera();
  const [isReady, setReady] = useState(false);
  const [isCapturing, setCapturing] = useState(false);
  const [isUploading, setUploading] = useState(false);

  let file: UploadFile | undefined;
  if (pickedPhoto) {
    file = mediaPickerResultToFileAdapter(pickedPhoto);
  } else if (photoFile) {
    file = cameraResponseToFileAdapter(photoFile);
  }
  let state: ScreenState = file ? ScreenState.ReadyToSend : ScreenState.TakePhoto;
  if (isUploading) {
    state = ScreenState.Uploading;
  }
  const canCapture = Boolean(cameraDevice) && isReady && !isCapturing;

  const takePhoto = async () => {
    setCapturing(true);
    // The photo changes the layout as soon as it is there.
    await camera.takePhoto(() => withLayoutAnimation(undefined));
    setCapturing(false);
  };

  /**
   * Tells whether the photo was sent. The screen then still counts as uploading, for it is about to
   * close; one that stays calls `endUpload`. A simulator has no photo and nothing to send.
   */
  const send = async (upload: (photo: UploadFile) => Promise<unknown>) => {
    if (appConfig.isSimulator) {
      return true;
    }
    if (!file) {
      return false;
    }
    const isSameMember = Flux.shared().followMember();
    setUploading(true);
    try {
      await upload(file);
      return isSameMember();
    } catch {
      setUploading(false);
      if (isSameMember()) {
        showSomethingWentWrongAlert();
      }
      return false;
    }
  };

  // Keeps its identity: screens run it whenever they get the focus.
  const retake = useCallback(() => setPhotoFile(null), [setPhotoFile]);

  return {
    state,
    photo: file,
    /** For `PhotoCaptureView`. */
    camera: {ref: cameraRef, device: cameraDevice, onInitialized: () => setReady(true), flipCamera},
    /** The main button takes the photo, or sends at once where there is no camera. */
    isTaking: state === ScreenState.TakePhoto && !appConfig.isSimulator,
    isDisabled: !appConfig.isSimulator && (isUploading || !(file || canCapture)),
    takePhoto,
    send,
    endUpload: () => setUploading(false),
    /** Back to the camera. */
    retake,
  };
};

export type PhotoCapture = ReturnType<typeof usePhotoCapture>;
