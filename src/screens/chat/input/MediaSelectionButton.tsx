/*
 * Places an animated button over the input line that opens an action sheet with three sources of
 * media. The press first goes through `unlessAccountHidden`, which is given the function that
 * opens the sheet; the index chosen there then picks one of the parent's three callbacks.
 */
import {Image} from 'react-native';
import Animated from 'react-native-reanimated';
import {TouchableOpacity} from '@/components/buttons';
import {createStyles, defaultIconSize, hitSlop12} from '@/core/theme';
import {showActionSheet} from '@/platform/dialogs';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {iconTop} from './inputLayout';
import type {InputStyles} from './useAnimatedStyles';

type MediaSelectionButtonProps = {
  animatedStyle: InputStyles['cameraButtonStyle'];
  /**
   * Changes the second option to photos only and is also handed to `unlessAccountHidden`; the
   * callbacks stay the same.
   */
  isAIUser?: boolean;
  onSelfiePress: () => void;
  onCameraPress: () => void;
  onGalleryPress: () => void;
};

export const MediaSelectionButton = (props: MediaSelectionButtonProps) => {
  const {animatedStyle, isAIUser, onSelfiePress, onCameraPress, onGalleryPress} = props;
  // The callbacks stand in the order of the options, so both lists must be changed together. Index
  // 1, for example, calls `onCameraPress`. Cancel has index 3, past the end of the callbacks, so
  // the lookup gives undefined and `?.()` does nothing.
  const choose = () =>
    showActionSheet(
      {
        options: [
          strings['media-picker-take-selfie-button-title'],
          isAIUser
            ? strings['media-picker-take-photo-button-title']
            : strings['media-picker-take-photo-or-video-button-title'],
          strings['media-picker-choose-media-button-title'],
          strings.cancel,
        ],
        cancelIndex: 3,
      },
      index => [onSelfiePress, onCameraPress, onGalleryPress][index]?.(),
    );
  return (
    <Animated.View style={[styles.place, animatedStyle]}>
      <TouchableOpacity
        accessibilityLabel="Add media"
        hitSlop={hitSlop12}
        onPress={unlessAccountHidden(choose, isAIUser)}
      >
        <Image source={images.uploadMediaIcon()} style={styles.icon} />
      </TouchableOpacity>
    </Animated.View>
  );
};

const styles = createStyles({
  place: {position: 'absolute', top: iconTop, zIndex: 4},
  icon: {width: defaultIconSize, height: defaultIconSize},
});
