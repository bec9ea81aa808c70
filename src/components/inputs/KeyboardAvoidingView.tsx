import {KeyboardAvoidingView as PlatformView, View} from 'react-native';
import {createStyles} from '@/core/theme';
import type {KeyboardAvoidingViewProps} from './KeyboardAvoidingView.types';

/** Fills its place and ends above the keyboard while that is there. */
export const KeyboardAvoidingView = ({
  children,
  style,
  keyboardVerticalOffset,
}: KeyboardAvoidingViewProps) => (
  <PlatformView
    behavior="padding"
    keyboardVerticalOffset={keyboardVerticalOffset}
    style={styles.place}
  >
    {/* What is docked to the bottom would not heed the padding. */}
    <View style={[styles.place, style]}>{children}</View>
  </PlatformView>
);

const styles = createStyles({place: {flex: 1}});
