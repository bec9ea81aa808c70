import {useEffect, useRef, useState} from 'react';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useCameraDevices} from '@/platform/camera/devices';
import type {CameraDevice, CameraHandle, CameraPhoto, CameraVideo} from '@/platform/camera/types';
import {useCameraPermissions} from './useCameraPermissions';

const DELAY_OF_LATE_DEVICE = 300;

/** The camera of one screen, which attaches `cameraRef` to its `Camera` and shows `cameraDevice`. */
export const useCamera = ({front = true}: {front?: boolean} = {}) => {
  const cameraRef = useRef<CameraHandle>(null);
  const devices = useCameraDevices();
  const preferred = front ? devices.front : devices.back;
  const [cameraDevice, setCameraDevice] = useState<CameraDevice | undefined>(preferred);
  const [photoFile, setPhotoFile] = useState<CameraPhoto | null>(null);
  const [videoFile, setVideoFile] = useState<CameraVideo | null>(null);
  const [isRecording, setRecording] = useState(false);
  const {checkPermissions, checkMicrophonePermissions, hasMicrophonePermission} =
    useCameraPermissions();

  useEffect(() => {
    if (cameraDevice || !preferred) {
      return;
    }
    const timer = setTimeout(
      () => withLayoutAnimation(setCameraDevice)(preferred),
      DELAY_OF_LATE_DEVICE,
    );
    return () => clearTimeout(timer);
  }, [preferred, cameraDevice]);

  const flipCamera = () => {
    setCameraDevice(cameraDevice?.position === 'back' ? devices.front : devices.back);
    triggerHapticFeedback();
  };

  /** Gives nothing when the capture failed. */
  const takePhoto = async (onTaken?: (photo: CameraPhoto) => void) => {
    try {
      const photo = await cameraRef.current?.takePhoto();
      if (photo) {
        onTaken?.(photo);
        setPhotoFile(photo);
      }
      return photo;
    } catch {
      return undefined;
    }
  };

  const endRecording = () => {
    setRecording(false);
    triggerHapticFeedback();
  };

  const startRecording = () => {
    setRecording(true);
    triggerHapticFeedback();
    cameraRef.current?.startRecording({
      onRecordingFinished: video => {
        setVideoFile(video);
        endRecording();
      },
      onRecordingError: error => {
        endRecording();
        console.error('The recording failed', error);
      },
    });
  };

  return {
    cameraRef,
    cameraDevice,
    checkPermissions,
    checkMicrophonePermissions,
    hasMicrophonePermission,
    flipCamera,
    takePhoto,
    photoFile,
    setPhotoFile,
    videoFile,
    setVideoFile,
    startRecording,
    stopRecording: () => cameraRef.current?.stopRecording(),
    isRecording,
  };
};
