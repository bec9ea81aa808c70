import {CameraView} from 'expo-camera';
import {useEffect, useImperativeHandle, useRef} from 'react';
import type {CameraProps, Recording} from './types';

export type {CameraDevice, CameraHandle, CameraPhoto, CameraProps, CameraVideo} from './types';

/** An iPhone does not report that it has changed between photos and videos. */
const LONGEST_CHANGE = 1000;
/** A stop that comes before the first picture is overheard by iOS, and leaves no file on Android. */
const SHORTEST_RECORDING = 500;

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
  const stoppable = useRef<Promise<void>>(undefined);

  // The phone's camera is set up for one of both only, and that takes a moment.
  useEffect(() => {
    change.current = new Promise(resolve => {
      endChange.current = resolve;
      setTimeout(resolve, LONGEST_CHANGE);
    });
  }, [isVideo]);

  const record = async ({onRecordingFinished, onRecordingError}: Recording) => {
    stoppable.current = change.current?.then(
      () => new Promise(resolve => setTimeout(resolve, SHORTEST_RECORDING)),
    );
    try {
      await change.current;
      const start = Date.now();
      // Left to itself an iPhone records HEVC, which not every recipient's phone can play.
      const video = await view.current?.recordAsync({codec: 'avc1'});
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
      stopRecording: () => stoppable.current?.then(() => view.current?.stopRecording()),
    }),
    [],
  );

  return (
    <CameraView
      ref={view}
      facing={device.position}
      mode={isVideo ? 'video' : 'picture'}
      // An iPhone goes on listening after the change back to photos, until it is muted.
      mute={!(isVideo && hasAudio)}
      active={isActive}
      onCameraReady={() => {
        endChange.current?.();
        onInitialized?.();
      }}
      style={style}
    />
  );
};
