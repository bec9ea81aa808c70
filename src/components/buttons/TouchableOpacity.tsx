import type {ComponentProps} from 'react';
import {TouchableOpacity as PlatformTouchable} from 'react-native';
import {debouncePress} from './debouncePress';

export type TouchableOpacityProps = ComponentProps<typeof PlatformTouchable>;

/**
 * Hands a press on when no other has followed for 300 ms. A touchable around other buttons takes
 * `accessibilityRole="none"`: a button inside a button cannot be reached.
 */
export const TouchableOpacity = ({onPress, ...props}: TouchableOpacityProps) => {
  // Each time it is drawn it has a new handler; a remembered one would join presses across draws.
  'use no memo';
  return (
    <PlatformTouchable
      accessibilityRole="button"
      {...props}
      onPress={onPress && debouncePress(onPress)}
    />
  );
};
