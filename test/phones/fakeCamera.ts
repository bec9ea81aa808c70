/*
 * Stands in for the camera library with a view that draws nothing, gives fixed file addresses and
 * has its permissions granted.
 */
import {type Ref, useEffect, useImperativeHandle, useRef} from 'react';

type CameraViewProps = {ref: Ref<object>; mode: string; onCameraReady: () => void};

/** Like a phone's, it records only when it is set up for videos. */
const CameraView = ({ref, mode, onCameraReady}: CameraViewProps) => {
  // Links two calls: `recordAsync` leaves its resolver here, and `stopRecording` settles that
  // promise with the video. Before a recording there is nothing to stop.
  const stop = useRef<() => void>(undefined);
  // Readiness is reported again after a change of mode.
  useEffect(() => onCameraReady(), [mode, onCameraReady]);
  useImperativeHandle(ref, () => ({
    takePictureAsync: async () => ({uri: 'file:///photo.jpg', width: 900, height: 1200}),
    recordAsync: () =>
      new Promise((resolve, reject) => {
        stop.current = () => resolve({uri: 'file:///video.mp4'});
        if (mode !== 'video') {
          reject(new Error('The camera is set up for photos'));
        }
      }),
    stopRecording: () => stop.current?.(),
  }));
  return null;
};

const allowed = async () => ({granted: true});

export const fakeCamera = {
  CameraView,
  Camera: {
    getCameraPermissionsAsync: allowed,
    requestCameraPermissionsAsync: allowed,
    getMicrophonePermissionsAsync: allowed,
    requestMicrophonePermissionsAsync: allowed,
  },
};
