/*
 * A white icon that can be pressed; the label is what a screen reader says for it.
 */
import {Image, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {appTheme} from '@/core/theme';

type IconButtonProps = {
  label: string;
  icon?: ImageSourcePropType;
  size: number;
  /** How far beside the icon a touch still counts. */
  reach: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/**
 * The reach is added on every side without moving the layout: an icon of 30 with a reach of 10
 * takes touches across 50.
 */
export const IconButton = ({label, icon, size, reach, style, onPress}: IconButtonProps) => (
  <TouchableOpacity accessibilityLabel={label} hitSlop={reach} style={style} onPress={onPress}>
    <Image source={icon} tintColor={appTheme.$white} style={{width: size, height: size}} />
  </TouchableOpacity>
);
