import {useEffect, useState} from 'react';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, RootRoutes} from '@/navigation/routes';
import {type Permission, permissions} from '@/platform/permissions';
import {useIsFocused} from '../navigation';

type Track = () => void;

const usePermission = (name: Permission) => {
  const [isHeld, setHeld] = useState(false);
  // The member may have been in the settings meanwhile.
  const isFocused = useIsFocused();

  useEffect(() => {
    permissions.check([name]).then(
      statuses => setHeld(statuses[name] === 'granted'),
      () => {},
    );
  }, [name, isFocused]);

  const request = async () => {
    try {
      const isGranted = (await permissions.request([name]))[name] === 'granted';
      setHeld(isGranted);
      return isGranted;
    } catch {
      return false;
    }
  };

  return {isHeld, isGranted: async () => isHeld || request()};
};

/** What the camera inside the application needs; a refusal opens the way to the settings. */
export const useCameraPermissions = () => {
  const camera = usePermission('camera');
  const microphone = usePermission('microphone');

  const checkPermissions = async (
    onGranted: () => void,
    trackShown?: Track,
    trackClickNext?: Track,
  ) => {
    if (await camera.isGranted()) {
      onGranted();
    } else {
      NavigationService.navigate(RootRoutes.CameraRequestModal, {trackShown, trackClickNext});
    }
  };

  const checkMicrophonePermissions = async (
    onResult: (isGranted: boolean) => void,
    trackShown?: Track,
    trackClickNext?: Track,
  ) => {
    if (await microphone.isGranted()) {
      onResult(true);
    } else {
      NavigationService.navigate(AppRoutes.MicrophoneRequestModal, {
        trackShown,
        trackClickNext,
        onClose: () => onResult(false),
      });
    }
  };

  return {
    hasPermission: camera.isHeld,
    hasMicrophonePermission: microphone.isHeld,
    checkPermissions,
    checkMicrophonePermissions,
  };
};
