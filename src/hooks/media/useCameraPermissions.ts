import {useEffect, useState} from 'react';
import {logFailure} from '@/core/guard';
import {type Permission, permissions} from '@/platform/permissions';
import {
  checkCameraPermission,
  checkMicrophonePermission,
} from '@/services/mediaPicker/cameraPermissions';
import {useIsFocused} from '../navigation';

const usePermission = (name: Permission) => {
  const [isHeld, setHeld] = useState(false);
  // The member may have been in the settings meanwhile.
  const isFocused = useIsFocused();
  useEffect(() => {
    permissions
      .check([name])
      .then(
        statuses => setHeld(statuses[name] === 'granted'),
        logFailure("Checking the camera's permission"),
      );
  }, [name, isFocused]);
  return [isHeld, setHeld] as const;
};

/** Whether camera and microphone may be used now, and how to ask for them. */
export const useCameraPermissions = () => {
  const [hasPermission, setPermission] = usePermission('camera');
  const [hasMicrophonePermission, setMicrophonePermission] = usePermission('microphone');

  const checkPermissions: typeof checkCameraPermission = (onGranted, ...tracking) =>
    checkCameraPermission(
      () => {
        setPermission(true);
        onGranted();
      },
      ...tracking,
    );
  const checkMicrophonePermissions: typeof checkMicrophonePermission = (onResult, ...tracking) =>
    checkMicrophonePermission(
      isGranted => {
        setMicrophonePermission(isGranted);
        onResult(isGranted);
      },
      ...tracking,
    );

  return {
    hasPermission,
    hasMicrophonePermission,
    checkPermissions,
    checkMicrophonePermissions,
  };
};
