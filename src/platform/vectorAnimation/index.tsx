import LottieView from 'lottie-react-native';
import {useImperativeHandle, useRef} from 'react';
import type {VectorAnimationProps} from './types';

export type {VectorAnimationHandle, VectorAnimationProps} from './types';

export const VectorAnimation = ({
  autoPlay = true,
  loop = true,
  onFinish,
  ref,
  ...props
}: VectorAnimationProps) => {
  const view = useRef<LottieView>(null);
  useImperativeHandle(
    ref,
    () => ({
      play: () => {
        view.current?.reset();
        view.current?.play();
      },
      pause: () => view.current?.pause(),
      reset: () => view.current?.reset(),
    }),
    [],
  );
  return (
    <LottieView
      ref={view}
      autoPlay={autoPlay}
      loop={loop}
      onAnimationFinish={isCancelled => !isCancelled && onFinish?.()}
      {...props}
    />
  );
};
