/*
 * Draws the shutter and sends its press to the photo or the video handler. Its look follows the
 * props alone: white for photos, coloured for video, and shrunk to a rounded square while
 * recording.
 */
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated';
import {createStyles} from '@/core/theme';
import {captureButtonSize} from '../cameraLayout';

type CaptureButtonProps = {
  style?: StyleProp<ViewStyle>;
  isVideoMode: boolean;
  isRecording: boolean;
  isEnabled: boolean;
  onCapturePress: () => void;
  onRecordPress: () => void;
};

const DISC = 61;

/** The shutter. It waits for no second tap: the moment would be over. */
export const CaptureButton = (props: CaptureButtonProps) => {
  const {style, isVideoMode, isRecording, isEnabled, onCapturePress, onRecordPress} = props;
  // A running recording counts as video whatever the mode says, so the press that should stop it
  // cannot take a photo.
  const isForVideo = isVideoMode || isRecording;
  // A recording can be stopped even when the camera is reported as not ready.
  const isDisabled = !isEnabled && !isRecording;
  const videoLabel = isRecording ? 'Stop recording' : 'Record video';
  // Half of 61 makes the disc a circle. While recording, the scale of 0.55 leaves a square of
  // about 34 with corners near 8, as the radius shrinks too.
  const shape = useAnimatedStyle(() => ({
    borderRadius: withTiming(isRecording ? 14 : DISC / 2),
    transform: [{scale: withTiming(isRecording ? 0.55 : 1)}],
  }));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isForVideo ? videoLabel : 'Take photo'}
      disabled={isDisabled}
      style={({pressed}) => [styles.ring, (isDisabled || pressed) && styles.dimmed, style]}
      onPress={isForVideo ? onRecordPress : onCapturePress}
    >
      <Animated.View style={[styles.disc, isForVideo && styles.videoDisc, shape]} />
    </Pressable>
  );
};

/**
 * The ring's inner width is 83 - 2 × 7 = 69, which leaves 4 around the disc of 61.
 */
const styles = createStyles({
  ring: {
    width: captureButtonSize,
    height: captureButtonSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 7,
    borderRadius: 45,
    borderColor: '$white',
  },
  dimmed: {opacity: 0.5},
  disc: {width: DISC, height: DISC, backgroundColor: '$white'},
  videoDisc: {backgroundColor: '$frenchLilac'},
});
