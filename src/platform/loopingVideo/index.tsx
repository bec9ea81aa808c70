import {useVideoPlayer, VideoView} from 'expo-video';
import {useEffect} from 'react';
import type {LoopingVideoProps} from './types';

/** A silent video that covers its place and begins again at its end. */
export const LoopingVideo = ({
  source,
  isPaused = false,
  style,
  onReadyForDisplay,
}: LoopingVideoProps) => {
  const player = useVideoPlayer(source, made => {
    made.loop = true;
    made.muted = true;
    // Music that the member listens to goes on.
    made.audioMixingMode = 'mixWithOthers';
  });
  useEffect(() => {
    if (isPaused) {
      player.pause();
    } else {
      player.play();
    }
  }, [player, isPaused]);
  return (
    <VideoView
      player={player}
      style={style}
      contentFit="cover"
      nativeControls={false}
      onFirstFrameRender={onReadyForDisplay}
    />
  );
};
