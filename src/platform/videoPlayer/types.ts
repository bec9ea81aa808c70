import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type VideoPlayerHandle = {restart: () => void};

export type VideoPlayerProps = {
  ref?: Ref<VideoPlayerHandle>;
  /** A file of the device, or an address that needs no headers. */
  uri: string;
  isLooping?: boolean;
  isMuted?: boolean;
  /** A phone stops its videos in the background: pause while away, and it goes on at the return. */
  isPaused?: boolean;
  contentFit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  /** With the video's length in seconds. */
  onLoad?: (duration: number) => void;
  onBuffer?: (isBuffering: boolean) => void;
  /** The position in seconds, a few times in each. */
  onProgress?: (position: number) => void;
  /** At the end of every pass. */
  onEnd?: () => void;
  onError?: () => void;
};
