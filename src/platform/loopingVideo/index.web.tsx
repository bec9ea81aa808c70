import {useEffect, useRef} from 'react';
import {View} from 'react-native';
import {ignoreFailure} from '@/core/guard';
import type {LoopingVideoProps} from './types';

const cover = {position: 'absolute', width: '100%', height: '100%', objectFit: 'cover'} as const;

/** The page's own player; nothing has to be loaded for it. */
export const LoopingVideo = ({
  source,
  isPaused = false,
  style,
  onReadyForDisplay,
}: LoopingVideoProps) => {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (isPaused) {
      video.current?.pause();
    } else {
      // A browser that saves power may refuse; the first picture stands then.
      video.current?.play().catch(ignoreFailure);
    }
  }, [isPaused]);
  return (
    <View style={style}>
      <video
        ref={video}
        src={String(source)}
        muted
        loop
        playsInline
        aria-hidden
        style={cover}
        onLoadedData={onReadyForDisplay}
      />
    </View>
  );
};
