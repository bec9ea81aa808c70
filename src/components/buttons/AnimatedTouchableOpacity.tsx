import {TouchableOpacity as PlatformTouchable, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {type AnimatedStyle} from 'react-native-reanimated';
import {debouncePress} from './debouncePress';
import type {TouchableOpacityProps} from './TouchableOpacity';

const AnimatedTouchable = Animated.createAnimatedComponent(PlatformTouchable);

/** A `TouchableOpacity` that takes animated styles. */
export const AnimatedTouchableOpacity = ({
  onPress,
  ...props
}: Omit<TouchableOpacityProps, 'style' | 'ref'> & {
  style?: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>;
}) => {
  'use no memo';
  return (
    <AnimatedTouchable
      accessibilityRole="button"
      {...props}
      onPress={onPress && debouncePress(onPress)}
    />
  );
};
