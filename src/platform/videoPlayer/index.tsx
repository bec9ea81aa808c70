/*
 * Shows a video with expo-video and keeps its player in step with the props through effects. One
 * effect sets looping, sound and how often progress is told, one turns the player's events into
 * the callbacks, and one plays or pauses. Another `uri` brings another player, so these effects
 * depend on `player` and set the new one up afresh.
 */
import {type VideoPlayer as Player, useVideoPlayer, VideoView} from 'expo-video';
import {useEffect, useImperativeHandle} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {VideoPlayerProps} from './types';

export type {VideoPlayerHandle} from './types';

/** In seconds. */
const PROGRESS_INTERVAL = 0.25;

type Settings = {isLooping: boolean; isMuted: boolean; isFollowed: boolean};

const configure = (player: Player, {isLooping, isMuted, isFollowed}: Settings) => {
  player.loop = isLooping;
  player.muted = isMuted;
  // The member's music stops only for a video with sound.
  player.audioMixingMode = 'auto';
  // Zero turns `timeUpdate` off, so no events are sent while nobody asks for progress.
  player.timeUpdateEventInterval = isFollowed ? PROGRESS_INTERVAL : 0;
};

/** A video without controls that plays as soon as it can. */
export const VideoPlayer = ({
  ref,
  uri,
  isLooping = false,
  isMuted = false,
  isPaused = false,
  contentFit = 'contain',
  style,
  ...events
}: VideoPlayerProps) => {
  const player = useVideoPlayer(uri);
  const isFollowed = Boolean(events.onProgress);
  // Reads the callbacks through a function, so the listeners need not be added again when a render
  // brings new ones.
  const latest = useEffectEvent(() => events);

  useEffect(
    () => configure(player, {isLooping, isMuted, isFollowed}),
    [player, isLooping, isMuted, isFollowed],
  );

  useEffect(() => {
    const tellStatus = ({status}: Pick<Player, 'status'>) => {
      latest().onBuffer?.(status === 'loading');
      if (status === 'error') {
        latest().onError?.();
      }
    };
    const subscriptions = [
      player.addListener('sourceLoad', ({duration}) => latest().onLoad?.(duration)),
      player.addListener('statusChange', tellStatus),
      player.addListener('timeUpdate', ({currentTime}) => latest().onProgress?.(currentTime)),
      player.addListener('playToEnd', () => latest().onEnd?.()),
    ];
    // A small file may have loaded, or failed, before anybody listened.
    if (player.status === 'readyToPlay') {
      latest().onLoad?.(player.duration);
    }
    // Tells the state that was missed: a ready player gives `onBuffer(false)`, a failed one gives
    // that and then `onError`.
    if (player.status === 'readyToPlay' || player.status === 'error') {
      tellStatus(player);
    }
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [player]);

  useEffect(() => {
    if (isPaused) {
      player.pause();
    } else {
      player.play();
    }
  }, [player, isPaused]);

  useImperativeHandle(ref, () => ({
    restart: () => {
      // `replay` goes back to the beginning, and `play` then runs the video even if it was paused.
      player.replay();
      player.play();
    },
  }));

  return (
    <VideoView
      player={player}
      style={style}
      contentFit={contentFit}
      nativeControls={false}
      allowsVideoFrameAnalysis={false}
      // Android's usual surface is neither clipped by round corners nor moved by a transition.
      surfaceType="textureView"
      pointerEvents="none"
    />
  );
};
