/*
 * Draws an icon as an accessible button, with a default touch margin and icon size that the caller
 * can replace.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import {createStyles, defaultIconSize, hitSlop12} from '@/core/theme';

type IconButtonProps = {
  icon: ImageSourcePropType;
  label: string;
  disabled?: boolean;
  /**
   * Replaces `hitSlop12`, since the remaining props are spread after the defaults; `disabled` and
   * `style` reach the touchable the same way.
   */
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  /**
   * Called without the press event, so a handler with optional parameters does not receive it by
   * accident.
   */
  onPress: () => void;
};

/** Acts at once, unlike the kit's buttons: the member types on right after the press. */
export const IconButton = ({icon, label, iconStyle, onPress, ...props}: IconButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={hitSlop12}
    onPress={() => onPress()}
    {...props}
  >
    <Image source={icon} style={[styles.icon, iconStyle]} />
  </TouchableOpacity>
);

const styles = createStyles({icon: {width: defaultIconSize, height: defaultIconSize}});
