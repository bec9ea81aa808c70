import LottieView from 'lottie-react-native';
import {useEffect, useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import type {VectorAnimationProps} from './types';
import {useDocument} from './useDocument';

export type {VectorAnimationHandle, VectorAnimationProps} from './types';

export const VectorAnimation = ({
  source,
  autoPlay = true,
  loop = true,
  frames,
  onFinish,
  ref,
  ...props
}: VectorAnimationProps) => {
  const document = useDocument(source);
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
  useEffect(() => {
    if (document && autoPlay && frames) {
      view.current?.play(...frames);
    }
  }, [document, autoPlay, frames]);
  if (!document) {
    return <View style={props.style} />;
  }
  return (
    <LottieView
      ref={view}
      source={document}
      autoPlay={autoPlay && !frames}
      loop={loop}
      onAnimationFinish={isCancelled => !isCancelled && onFinish?.()}
      {...props}
    />
  );
};
