/*
 * Draws the row below the preview, in one of three forms. With a shot ready or uploading it is
 * Retake and Send; before that it is the gallery, the modes and the camera switch, or nothing at
 * all in selfie-only mode. It holds no state: the screen passes in every flag and handler, and
 * decides when Send is disabled.
 */
import {type StyleProp, TouchableOpacity, View, type ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';
import {debouncePress} from '@/components/buttons/debouncePress';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {actionButtonHeight} from '../cameraLayout';
import {IconButton} from './IconButton';
import {ModeSelector} from './ModeSelector';

type ActionButtonsProps = {
  style?: StyleProp<ViewStyle>;
  selfieOnlyMode: boolean;
  isReadyToSend: boolean;
  isUploading: boolean;
  isSendDisabled: boolean;
  isVideoMode: boolean;
  isAIUser: boolean;
  isRecording: boolean;
  toggleMode: () => void;
  /** At the very press on Retake: while that waits for a second tap, the shot must not leave. */
  onWithdraw: () => void;
  onRetakePress: () => void;
  onSendPress: () => void;
  onFlipCameraPress: () => void;
  onGalleryPress: () => void;
};

const ShotButtons = (props: ActionButtonsProps) => {
  // Send may be disabled because of the upload itself. The grey background is therefore kept for
  // the other reasons, and an upload shows the spinner alone, with neither title nor icon.
  const {style, isUploading, isSendDisabled, onWithdraw, onRetakePress, onSendPress} = props;
  const retake = debouncePress(onRetakePress);
  return (
    <View style={[styles.row, styles.pair, style]}>
      <TouchableOpacity
        accessibilityRole="button"
        style={styles.retake}
        onPress={event => {
          // Runs on every tap, outside the debounce. If it went through `retake` as well, a shot
          // could still be sent during the wait.
          onWithdraw();
          retake(event);
        }}
      >
        <Text numberOfLines={1} style={styles.retakeTitle}>
          {strings['verification-question-button-retake']}
        </Text>
      </TouchableOpacity>
      <Button
        accessibilityLabel={strings.send}
        title={isUploading ? '' : strings.send}
        icon={isUploading ? undefined : images.sendIcon()}
        iconPosition="right"
        loading={isUploading}
        disabled={isSendDisabled}
        style={[styles.send, isSendDisabled && !isUploading && styles.disabled]}
        titleStyle={styles.sendTitle}
        iconStyle={styles.sendIcon}
        onPress={onSendPress}
      />
    </View>
  );
};

/** The row below the preview: how to get a shot, then what to do with it. */
export const ActionButtons = (props: ActionButtonsProps) => {
  // Both flags are needed: the screen's isReadyToSend turns false when the state goes from
  // ReadyToSend to Uploading, and without the second check the gallery row would come back in the
  // middle of an upload.
  if (props.isReadyToSend || props.isUploading) {
    return <ShotButtons {...props} />;
  }
  // Comes after the check above, so a selfie-only camera still gets Retake and Send once it has a
  // shot.
  if (props.selfieOnlyMode) {
    return null;
  }
  // While recording, or with an AI user, the modes are left out and the two icons stay at the
  // sides. The modes go during a recording because a switch would change the mode under it.
  return (
    <View style={[styles.row, styles.spread, props.style]}>
      <IconButton
        label={strings['media-picker-choose-media-button-title']}
        icon={images.cameraRollIcon()}
        size={24}
        reach={10}
        style={styles.gallery}
        onPress={props.onGalleryPress}
      />
      {!props.isAIUser && !props.isRecording && (
        <ModeSelector isVideoMode={props.isVideoMode} toggleMode={props.toggleMode} />
      )}
      <IconButton
        label="Switch camera"
        icon={images.rotateIcon()}
        size={30}
        reach={10}
        onPress={props.onFlipCameraPress}
      />
    </View>
  );
};

/**
 * Retake and Send share this width, so the pair stays centred: 161 + 10 + 161 = 332 at a scale of
 * 1.
 */
const BUTTON_WIDTH = scaleSize(161);

/**
 * The gallery icon is 24 wide and gets 3 of padding on both sides, which makes the 30 of the
 * switch icon. Changing either size calls for a new padding.
 */
const styles = createStyles({
  row: {height: actionButtonHeight, flexDirection: 'row', alignItems: 'center'},
  pair: {justifyContent: 'center', gap: scaleSize(10)},
  spread: {justifyContent: 'space-between', paddingHorizontal: scaleSize(24)},
  // As wide as the button opposite, so that the modes stand in the middle.
  gallery: {padding: 3},
  retake: {
    width: BUTTON_WIDTH,
    height: actionButtonHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: actionButtonHeight / 2,
    borderColor: '$white',
  },
  retakeTitle: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    fontWeight: '600',
    color: '$white',
  },
  send: {width: BUTTON_WIDTH, backgroundColor: '$white'},
  disabled: {backgroundColor: '$white4'},
  sendTitle: {color: '$black'},
  sendIcon: {marginLeft: scaleSize(8), tintColor: '$black'},
});
