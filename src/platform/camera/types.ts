import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type CameraDevice = {position: 'front' | 'back'};

export type CameraPhoto = {path: string; width: number; height: number};

/** An H.264 video, MOV on an iPhone and MP4 elsewhere; `duration` in seconds. */
export type CameraVideo = {path: string; duration: number};

export type Recording = {
  onRecordingFinished: (video: CameraVideo) => void;
  onRecordingError: (error: unknown) => void;
};

export type CameraHandle = {
  takePhoto: () => Promise<CameraPhoto>;
  startRecording: (recording: Recording) => void;
  /** Ends in one of the calls that `startRecording` got. */
  stopRecording: () => void;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  device: CameraDevice;
  isActive?: boolean;
  /** It records videos in place of taking photos. */
  isVideo?: boolean;
  /** Needs the microphone's permission. */
  hasAudio?: boolean;
  /** Photos and videos can be taken from now on. */
  onInitialized?: () => void;
  style?: StyleProp<ViewStyle>;
};
