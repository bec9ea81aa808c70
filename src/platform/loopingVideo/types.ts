import type {StyleProp, ViewStyle} from 'react-native';

export type LoopingVideoProps = {
  /** A file of `videos`. */
  source: number;
  isPaused?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The first picture can be shown. */
  onReadyForDisplay?: () => void;
};
