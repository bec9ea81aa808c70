import {CameraView} from 'expo-camera';
import {useImperativeHandle, useRef, useState} from 'react';
import type {CameraProps, Recording} from './types';

export type {CameraDevice, CameraHandle, CameraPhoto, CameraProps, CameraVideo} from './types';

/** Not every phone reports that it is ready for a video. */
const LONGEST_CHANGE = 1000;

/** What the camera sees, inside a screen. */
export const Camera = ({ref, device, isActive = true, onInitialized, style}: CameraProps) => {
  const view = useRef<CameraView>(null);
  const [mode, setMode] = useState<'picture' | 'video'>('picture');
  const whenReady = useRef<() => void>(undefined);

  const record = async ({onRecordingFinished, onRecordingError}: Recording) => {
    try {
      // The phone's camera is set up for one of both only.
      const isReady = new Promise<void>(resolve => {
        whenReady.current = resolve;
        setTimeout(resolve, LONGEST_CHANGE);
      });
      setMode('video');
      await isReady;
      const start = Date.now();
      const video = await view.current?.recordAsync();
      if (!video) {
        throw new Error('The camera gave no video');
      }
      onRecordingFinished({path: video.uri, duration: (Date.now() - start) / 1000});
    } catch (error) {
      onRecordingError(error);
    } finally {
      setMode('picture');
    }
  };

  useImperativeHandle(
    ref,
    () => ({
      takePhoto: async () => {
        const photo = await view.current?.takePictureAsync({quality: 0.9});
        if (!photo) {
          throw new Error('The camera gave no photo');
        }
        return {path: photo.uri, width: photo.width, height: photo.height};
      },
      startRecording: record,
      stopRecording: () => view.current?.stopRecording(),
    }),
    [],
  );

  return (
    <CameraView
      ref={view}
      facing={device.position}
      mode={mode}
      active={isActive}
      onCameraReady={() => {
        whenReady.current?.();
        onInitialized?.();
      }}
      style={style}
    />
  );
};
