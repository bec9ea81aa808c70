/*
 * Plays a video in a browser's `video` element and turns its events into the callbacks. One effect
 * sets the address and the next plays or pauses, in that order, so that `play` finds the source
 * already there. Looping is done by hand when a pass ends: the end is told first, then the video
 * restarts.
 */
import {useEffect, useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import {ignoreFailure} from '@/core/guard';
import type {VideoPlayerProps} from './types';

export type {VideoPlayerHandle} from './types';

const fill = {position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none'} as const;

export const VideoPlayer = ({
  ref,
  uri,
  isLooping = false,
  isMuted = false,
  isPaused = false,
  contentFit = 'contain',
  style,
  onLoad,
  onBuffer,
  onProgress,
  onEnd,
  onError,
}: VideoPlayerProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    // Kept for the cleanup, because the ref is already empty when the component goes.
    const element = video.current;
    element?.setAttribute('src', uri);
    return () => {
      // Or the decoder and its pictures would stay until the element is collected.
      element?.removeAttribute('src');
      element?.load();
    };
  }, [uri]);

  useEffect(() => {
    if (isPaused) {
      video.current?.pause();
    } else {
      // A browser may refuse to start a video with sound before the user has touched the page; the
      // refusal comes as a rejected promise.
      video.current?.play().catch(ignoreFailure);
    }
  }, [uri, isPaused]);

  const restart = () => {
    if (video.current) {
      video.current.currentTime = 0;
      video.current.play().catch(ignoreFailure);
    }
  };
  useImperativeHandle(ref, () => ({restart}));

  return (
    <View style={style}>
      <video
        ref={video}
        muted={isMuted}
        playsInline
        style={{...fill, objectFit: contentFit}}
        onLoadedMetadata={({currentTarget}) => onLoad?.(currentTarget.duration)}
        onWaiting={() => onBuffer?.(true)}
        onCanPlay={() => onBuffer?.(false)}
        onTimeUpdate={({currentTarget}) => onProgress?.(currentTarget.currentTime)}
        onError={onError}
        // A browser's own loop reports no end.
        onEnded={() => {
          onEnd?.();
          if (isLooping) {
            restart();
          }
        }}
      />
    </View>
  );
};
