/*
 * Shows a post's video as a muted loop over a still frame, with a badge for the time left, and
 * opens the viewer when pressed. The player reports its length and position into state, and the
 * badge is worked out from them. After a playback error the player is gone until the component is
 * mounted anew, and the still frame remains.
 */
import {useIsFocused} from '@react-navigation/native';
import {memo, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {createStyles, scaleSize} from '@/core/theme';
import {timeInterval} from '@/core/timeInterval';
import {useIsAppFocused} from '@/hooks/focus';
import {NavigationService} from '@/navigation/NavigationService';
import {VideoPlayer} from '@/platform/videoPlayer';
import {strings} from '@/resources/strings';
import {VideoMessageDuration} from '../../messages/media/VideoMessageDuration';
import {frameOf, type MediumProps, useVideoPreviewSource, viewerParamsOf} from './postMedia';

/** Also the smallest: a higher video would not fit the screen. */
const defaultImageAspectRatio = 0.79;

/** Plays silently over its first frame, again and again, while the channel is looked at. */
export const OrvelChatVideoMessage = memo((props: MediumProps) => {
  const {message, orvelChatMessage: post, isFullWidth} = props;
  const {aspectRatio, videoDuration} = post.meta ?? {};
  const {videoPreviewSource} = useVideoPreviewSource(post);
  // Both are needed: the app can go to the background while the channel is still the focused
  // screen, and another screen can cover the channel while the app is active.
  const isAppFocused = useIsAppFocused();
  const isChatFocused = useIsFocused();
  const [length, setLength] = useState(0);
  const [position, setPosition] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  // With a length of 12 and a position of 5, this is 7 times timeInterval.second. Before the video
  // loads both are 0, and the badge falls back to videoDuration. The lower limit keeps a position
  // beyond the length from giving a negative time.
  const remaining = Math.max(length - position, 0) * timeInterval.second;

  // The viewer gets the post's own aspect ratio, not the limited one that shapes the frame below.
  const open = () =>
    NavigationService.navigate('ViewVideo', {
      ...viewerParamsOf(props),
      messageTag: message.tag,
      messageId: message.id,
      aspectRatio,
    });

  // A ratio of 0.5 is raised to 0.79 and a missing one counts as 0 and ends there too, while 1.5
  // stays.
  return (
    <Pressable
      role="button"
      aria-label={strings['chat-message-video-content-placeholder']}
      style={frameOf(isFullWidth, Math.max(aspectRatio || 0, defaultImageAspectRatio))}
      onPress={open}
    >
      <UserPhoto source={videoPreviewSource} imageType="fast" style={StyleSheet.absoluteFill} />
      {!hasFailed && (
        <VideoPlayer
          uri={post.reference ?? ''}
          isLooping
          isMuted
          isPaused={!isAppFocused || !isChatFocused}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onLoad={setLength}
          onProgress={setPosition}
          onError={() => setFailed(true)}
        />
      )}
      {videoDuration ? (
        <VideoMessageDuration duration={remaining || videoDuration} style={styles.badge} />
      ) : null}
    </Pressable>
  );
});

const styles = createStyles({
  badge: {position: 'absolute', top: scaleSize(18), left: scaleSize(17)},
});
