/*
 * Shows a shot across the whole preview, as a playing video or as a still image. The loop, the
 * sound and the ref matter only for a video.
 */
import {Image} from 'expo-image';
import type {Ref} from 'react';
import {createStyles} from '@/core/theme';
import {useIsFocused} from '@/hooks/navigation';
import {VideoPlayer, type VideoPlayerHandle} from '@/platform/videoPlayer';
import type {Shot} from './shot';

type ShotPreviewProps = {
  shot: Shot;
  videoRef: Ref<VideoPlayerHandle>;
  loopOn: boolean;
  soundOn: boolean;
};

export const ShotPreview = ({shot, videoRef, loopOn, soundOn}: ShotPreviewProps) => {
  // Opening another screen on top, such as the choice of a disappearing time, pauses the video; it
  // plays on when this screen has the focus again.
  const isFocused = useIsFocused();
  return shot.isVideo ? (
    <VideoPlayer
      ref={videoRef}
      uri={shot.file.uri}
      isLooping={loopOn}
      isMuted={!soundOn}
      isPaused={!isFocused}
      style={styles.preview}
    />
  ) : (
    <Image
      accessibilityLabel="Taken photo"
      source={shot.file.uri}
      cachePolicy="none"
      draggable={false}
      style={styles.preview}
    />
  );
};

const styles = createStyles({preview: {position: 'absolute', inset: 0, backgroundColor: '$black'}});
