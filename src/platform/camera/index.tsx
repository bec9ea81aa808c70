import {CameraView} from 'expo-camera';
import {useEffect, useImperativeHandle, useRef} from 'react';
import type {CameraProps, Recording} from './types';

export type {CameraDevice, CameraHandle, CameraPhoto, CameraProps, CameraVideo} from './types';

/** Not every phone reports that it has changed between photos and videos. */
const LONGEST_CHANGE = 1000;

/** What the camera sees, inside a screen. */
export const Camera = ({
  ref,
  device,
  isActive = true,
  isVideo = false,
  hasAudio = false,
  onInitialized,
  style,
}: CameraProps) => {
  const view = useRef<CameraView>(null);
  const change = useRef<Promise<void>>(undefined);
  const endChange = useRef<() => void>(undefined);

  // The phone's camera is set up for one of both only, and that takes a moment.
  useEffect(() => {
    change.current = new Promise(resolve => {
      endChange.current = resolve;
      setTimeout(resolve, LONGEST_CHANGE);
    });
  }, [isVideo]);

  const record = async ({onRecordingFinished, onRecordingError}: Recording) => {
    try {
      await change.current;
      const start = Date.now();
      const video = await view.current?.recordAsync();
      if (!video) {
        throw new Error('The camera gave no video');
      }
      onRecordingFinished({path: video.uri, duration: (Date.now() - start) / 1000});
    } catch (error) {
      onRecordingError(error);
    }
  };

  useImperativeHandle(
    ref,
    () => ({
      takePhoto: async () => {
        await change.current;
        const photo = await view.current?.takePictureAsync({quality: 0.9});
        if (!photo) {
          throw new Error('The camera gave no photo');
        }
        return {path: photo.uri, width: photo.width, height: photo.height};
      },
      startRecording: record,
      // In its turn: a stop before the start would stop nothing.
      stopRecording: () => change.current?.then(() => view.current?.stopRecording()),
    }),
    [],
  );

  return (
    <CameraView
      ref={view}
      facing={device.position}
      mode={isVideo ? 'video' : 'picture'}
      mute={!hasAudio}
      active={isActive}
      onCameraReady={() => {
        endChange.current?.();
        onInitialized?.();
      }}
      style={style}
    />
  );
};
