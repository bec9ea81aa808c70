/*
 * Plays a Lottie document through the native view and leaves an empty view of the same style until
 * the document is there. Calls on the handle go through `control`, which keeps the last one that
 * comes too early and makes it once the view exists. With `frames` the view's own autoplay is off
 * and an effect starts that stretch instead.
 */
import LottieView from 'lottie-react-native';
import {useEffect, useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import type {VectorAnimationHandle, VectorAnimationProps} from './types';
import {useDocument} from './useDocument';

export type {VectorAnimationHandle, VectorAnimationProps} from './types';

export const VectorAnimation = ({
  source,
  autoPlay = true,
  loop = true,
  frames,
  onStart,
  onFinish,
  ref,
  ...props
}: VectorAnimationProps) => {
  const document = useDocument(source);
  const view = useRef<LottieView>(null);
  // A call that comes before the document is made when that is there.
  const early = useRef<keyof VectorAnimationHandle>(undefined);
  const control = (call: keyof VectorAnimationHandle) => {
    early.current = view.current ? undefined : call;
    if (call === 'play') {
      view.current?.reset();
    }
    view.current?.[call]();
  };
  useImperativeHandle(
    ref,
    () => ({
      play: () => control('play'),
      pause: () => control('pause'),
      reset: () => control('reset'),
    }),
    [],
  );
  useEffect(() => {
    // The view's ref is filled before effects run, so `control` finds the view and clears `early`
    // itself.
    if (document && early.current) {
      control(early.current);
    }
  }, [document]);
  // `frames` is compared by identity, so an array made anew in each render would restart the
  // stretch each time.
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
      onAnimationLoaded={onStart}
      onAnimationFinish={isCancelled => !isCancelled && onFinish?.()}
      {...props}
    />
  );
};
