import type {ComponentProps} from 'react';
import {TouchableWithoutFeedback as PlatformTouchable} from 'react-native';
import {debouncePress} from './debouncePress';

/** A `TouchableOpacity` that does not dim while pressed. */
export const TouchableWithoutFeedback = ({
  onPress,
  ...props
}: ComponentProps<typeof PlatformTouchable>) => {
  'use no memo';
  return (
    <PlatformTouchable
      accessibilityRole="button"
      {...props}
      onPress={onPress && debouncePress(onPress)}
    />
  );
};
