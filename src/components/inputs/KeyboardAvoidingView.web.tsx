import {View} from 'react-native';
import {createStyles} from '@/core/theme';
import {useKeyboard} from '@/hooks/keyboard';
import type {KeyboardAvoidingViewProps} from './KeyboardAvoidingView.types';

/** The keyboard of a phone's browser lies over the page. */
export const KeyboardAvoidingView = ({children, style}: KeyboardAvoidingViewProps) => {
  const paddingBottom = useKeyboard();
  return (
    <View style={[styles.place, {paddingBottom}]}>
      <View style={[styles.place, style]}>{children}</View>
    </View>
  );
};

const styles = createStyles({place: {flex: 1}});
