import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, RootRoutes} from '@/navigation/routes';
import {type Permission, permissions} from '@/platform/permissions';

type Track = () => void;

/** The phone asks only when there is no answer yet. */
const isGranted = async (name: Permission) => {
  try {
    return (await permissions.request([name]))[name] === 'granted';
  } catch {
    return false;
  }
};

/** For the camera inside the application; a refusal opens the way to the settings. */
export const checkCameraPermission = async (
  onGranted: () => void,
  trackShown?: Track,
  trackClickNext?: Track,
) => {
  if (await isGranted('camera')) {
    onGranted();
  } else {
    NavigationService.navigate(RootRoutes.CameraRequestModal, {trackShown, trackClickNext});
  }
};

/** The same for the sound of a video; `onResult` also hears that the member has closed the modal. */
export const checkMicrophonePermission = async (
  onResult: (isGranted: boolean) => void,
  trackShown?: Track,
  trackClickNext?: Track,
) => {
  if (await isGranted('microphone')) {
    onResult(true);
  } else {
    NavigationService.navigate(AppRoutes.MicrophoneRequestModal, {
      trackShown,
      trackClickNext,
      onClose: () => onResult(false),
    });
  }
};
