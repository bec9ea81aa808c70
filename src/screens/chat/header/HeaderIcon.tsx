/*
 * Wraps an image of the default icon size in a touchable whose label is required, since the image
 * alone gives a screen reader nothing to say.
 */
import {Image, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {createStyles, defaultIconSize, hitSlop} from '@/core/theme';

type HeaderIconProps = {
  image: ImageSourcePropType;
  label: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/**
 * `style` goes to the touchable, so a margin set by the caller leaves the icon's size alone.
 */
export const HeaderIcon = ({image, label, style, onPress}: HeaderIconProps) => (
  <TouchableOpacity accessibilityLabel={label} hitSlop={hitSlop} style={style} onPress={onPress}>
    <Image source={image} resizeMode="contain" style={styles.icon} />
  </TouchableOpacity>
);

const styles = createStyles({icon: {width: defaultIconSize, height: defaultIconSize}});
