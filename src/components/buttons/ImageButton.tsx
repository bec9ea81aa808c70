import {
  I18nManager,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {createStyles} from '@/core/theme';
import {testIdProps} from './testIdProps';

type ImageButtonProps = {
  image: ImageSourcePropType;
  tint?: string;
  iconStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  iconWrapperStyle?: StyleProp<ViewStyle>;
  /** Without it the button only shows its picture: a header's own control takes the press. */
  onPress?: () => void;
  accessibilityLabel?: string;
};

/** A round button of a navigation header. */
export const ImageButton = ({
  image,
  tint,
  iconStyle,
  style,
  iconWrapperStyle,
  onPress,
  accessibilityLabel = 'Image Button',
}: ImageButtonProps) => {
  const picture = (
    <Image source={image} style={[styles.picture, iconStyle, Boolean(tint) && {tintColor: tint}]} />
  );
  const area = [styles.area, iconWrapperStyle];
  return (
    <View style={[styles.circle, style]}>
      {onPress ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          {...testIdProps(accessibilityLabel)}
          style={area}
          onPress={onPress}
        >
          {picture}
        </TouchableOpacity>
      ) : (
        <View style={area}>{picture}</View>
      )}
    </View>
  );
};

const styles = createStyles($ => ({
  circle: {
    width: $.$navigationHeaderButtonSize,
    height: $.$navigationHeaderButtonSize,
    borderRadius: $.$navigationHeaderButtonSize / 2,
    backgroundColor: '$navigationHeaderButtonBackgroundColor',
  },
  area: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  // Arrows point the other way where the interface runs from right to left.
  picture: I18nManager.isRTL ? {transform: [{scaleX: -1}]} : {},
}));
