/*
 * Shows a viewfinder inside a React view and offers the same handle as the phone's camera. An
 * effect opens one for each device while the camera is active and closes it when either changes;
 * the handle works with whichever is open at the time of the call.
 */
import {useEffect, useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {CameraProps, Recording} from './types';
import {openViewfinder, type Viewfinder} from './viewfinder.web';

export type {CameraDevice, CameraHandle, CameraPhoto, CameraProps, CameraVideo} from './types';

export const Camera = ({
  ref,
  device,
  isActive = true,
  hasAudio = false,
  onInitialized,
  style,
}: CameraProps) => {
  const box = useRef<HTMLDivElement>(null);
  const viewfinder = useRef<Viewfinder>(undefined);
  const endRecording = useRef<() => void>(undefined);
  // Keeps `onInitialized` out of the effect's dependencies, so a new callback does not reopen the
  // camera.
  const tellReady = useEffectEvent(() => onInitialized?.());

  useEffect(() => {
    if (!isActive) {
      return;
    }
    const opened = openViewfinder(device.position, () => tellReady());
    viewfinder.current = opened;
    box.current?.append(opened.element);
    return () => {
      // As on a phone, the other camera does not go on with a recording.
      endRecording.current?.();
      opened.close();
      viewfinder.current = undefined;
    };
  }, [device.position, isActive]);

  useImperativeHandle(ref, () => {
    // With the camera off, `takePhoto` rejects, as it is async, while `startRecording` catches the
    // error and passes it to `onRecordingError`.
    const opened = () => {
      if (!viewfinder.current) {
        throw new Error('The camera is off');
      }
      return viewfinder.current;
    };
    return {
      takePhoto: async () => opened().takePhoto(),
      startRecording: ({onRecordingFinished, onRecordingError}: Recording) => {
        try {
          const end = opened().record(hasAudio);
          endRecording.current = () => {
            // Cleared first, so that a second stop, or the closing after a stop, does not end the
            // same recording twice.
            endRecording.current = undefined;
            end().then(onRecordingFinished, onRecordingError);
          };
        } catch (error) {
          onRecordingError(error);
        }
      },
      stopRecording: () => endRecording.current?.(),
    };
  }, [hasAudio]);

  return (
    <View style={style}>
      <div ref={box} style={{position: 'absolute', inset: 0}} />
    </View>
  );
};
