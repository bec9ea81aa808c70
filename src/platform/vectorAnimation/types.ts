import type {AnimationObject} from 'lottie-react-native';
import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type VectorAnimationHandle = {
  /** From the first frame. */
  play(): void;
  pause(): void;
  /** Stops at the first frame. */
  reset(): void;
};

export type VectorAnimationProps = {
  /** A document of `Resources.animations`. */
  source: AnimationObject | Promise<AnimationObject>;
  /** Without it the first frame stands until `play`. */
  autoPlay?: boolean;
  loop?: boolean;
  /** The first and the last frame that play by themselves; all without it. A constant. */
  frames?: readonly [number, number];
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'contain' | 'cover';
  /** The first frame is drawn. */
  onStart?: () => void;
  /** The end of an animation that does not loop. */
  onFinish?: () => void;
  ref?: Ref<VectorAnimationHandle>;
};
