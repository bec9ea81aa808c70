/*
 * Plays one chat video on a black screen, with a header, a progress bar and a drag that closes it.
 * The preloader turns the route params into a path, and until there is one a spinner stands in the
 * player's place. Loading and buffering come back from the player as state for the bar and the
 * spinner. Reaching the end goes to useViewer, which reports the video as seen and owns the
 * closing that the header, the drag and the end share.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {createStyles} from '@/core/theme';
import {useIsAppFocused} from '@/hooks/focus';
import type {ScreenProps} from '@/navigation/types';
import {VideoPlayer} from '@/platform/videoPlayer';
import {useVideoPreloader} from '../chat/messages/videoPreloader/useVideoPreloader';
import {ProgressBar} from './ProgressBar';
import {ScreenHeader} from './ScreenHeader';
import {useViewer} from './useViewer';
import {viewerStyles} from './viewerStyles';

/** One video of a chat on the whole screen. A one-view video is used up when it reaches its end. */
export const ViewVideoScreen = ({route: {params}}: ScreenProps<'ViewVideo'>) => {
  const {aspectRatio, messageMeta} = params;
  // A message without meta or video data counts as not looping. The same flag keeps a looping
  // video open after its message has disappeared.
  const isLooping = Boolean(messageMeta?.video?.isLoop);
  const viewer = useViewer('video', params, {staysOpen: isLooping});
  const {path, videoPath} = useVideoPreloader(params);
  const isAppFocused = useIsAppFocused();
  const [duration, setDuration] = useState<number>();
  // Starts as true, so the spinner stays between the arrival of the path and the player's first
  // word on buffering.
  const [isBuffering, setBuffering] = useState(true);

  const onEnd = () => {
    // Comes before the closing. A looping video may get here again and again, and reportSeen lets
    // one request through.
    viewer.reportSeen();
    if (!isLooping) {
      viewer.close();
    }
  };
  const onError = () => {
    // Without this the spinner would go on turning over a video that has failed.
    setBuffering(false);
    showSomethingWentWrongAlert();
  };

  return (
    <View testID="video-viewer" style={viewerStyles.screen}>
      <ScreenHeader
        userId={viewer.userId}
        file={videoPath}
        canReport={viewer.canReport}
        onClose={viewer.close}
      />
      <ProgressBar duration={duration} isLooping={isLooping} />
      <ClosingDrag isDownOnly onClose={viewer.close} style={viewerStyles.screen}>
        {path ? (
          <VideoPlayer
            uri={path}
            isLooping={isLooping}
            isMuted={messageMeta?.video?.hasSound === false}
            isPaused={!isAppFocused}
            style={aspectRatio ? [styles.shaped, {aspectRatio}] : styles.fitted}
            onLoad={setDuration}
            onBuffer={setBuffering}
            onEnd={onEnd}
            onError={onError}
          />
        ) : null}
        {(!path || isBuffering) && (
          <ActivityIndicatorLottie size="large" isWhite style={viewerStyles.spinner} />
        )}
      </ClosingDrag>
    </View>
  );
};

const styles = createStyles({
  shaped: {width: '100%', maxHeight: '100%'},
  // The player finds the video's own shape. The size that a phone reports ignores how it was held.
  fitted: {flex: 1},
});
