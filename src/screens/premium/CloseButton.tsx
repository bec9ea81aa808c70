import {Image, type StyleProp, TouchableOpacity, View, type ViewStyle} from 'react-native';
import {appTheme, createStyles, hitSlop, isSmallScreen, scaleSize, topInset} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type CloseButtonProps = {
  onClosePress: () => void;
  /** The carousel's page beneath it. */
  page?: number;
  /** The pages on which it is white. */
  lightTintPages?: readonly number[];
  style?: StyleProp<ViewStyle>;
};

const LIGHT_TINT_PAGES = [0, 5, 6];

/** The cross over the top right corner of a picture. */
export const CloseButton = ({
  onClosePress,
  page,
  lightTintPages = LIGHT_TINT_PAGES,
  style,
}: CloseButtonProps) => {
  const isLight = lightTintPages.some(light => light === page);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings.close}
      hitSlop={hitSlop}
      style={[styles.button, style]}
      onPress={() => onClosePress()}
    >
      {isLight && <View style={styles.disc} />}
      <Image
        source={images.closeIconBlack()}
        tintColor={isLight ? appTheme.$white : appTheme.$black}
        style={styles.icon}
      />
    </TouchableOpacity>
  );
};

const styles = createStyles({
  button: {
    position: 'absolute',
    top: topInset + scaleSize(isSmallScreen ? 32 : 4),
    right: scaleSize(16),
    zIndex: 1,
  },
  // The pictures are pale, and this may be the only way out.
  disc: {position: 'absolute', inset: -3, borderRadius: scaleSize(24), backgroundColor: '$black5'},
  icon: {width: scaleSize(24), height: scaleSize(24)},
});
