import {Image} from 'react-native';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {TouchableWrapper} from './TouchableWrapper';

type HeaderCloseButtonProps = {
  onClosePress: () => void;
  tintColor?: string;
  position?: 'left' | 'right';
};

/** The cross of a screen that draws its own header. */
export const HeaderCloseButton = ({
  onClosePress,
  tintColor = appTheme.$black,
  position = 'left',
}: HeaderCloseButtonProps) => (
  <TouchableWrapper
    accessibilityRole="button"
    accessibilityLabel="Close"
    style={[styles.button, styles[position]]}
    onPress={onClosePress}
  >
    <Image source={images.closeIconBlack()} tintColor={tintColor} style={styles.icon} />
  </TouchableWrapper>
);

const styles = createStyles({
  button: {zIndex: 1, paddingHorizontal: scaleSize(16), paddingVertical: scaleSize(12)},
  left: {marginRight: 'auto'},
  right: {marginLeft: 'auto'},
  icon: {width: scaleSize(24), height: scaleSize(24)},
});
