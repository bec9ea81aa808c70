import {memo} from 'react';
import {type StyleProp, type TextStyle, TouchableOpacity, type ViewStyle} from 'react-native';
import {createStyles, hitSlop} from '@/core/theme';
import {LabelText} from './LabelText';

type LinkButtonProps = {
  title: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  disabled?: boolean;
};

/** An underlined text that acts at the press, without the delay of a `Button`. */
export const LinkButton = memo(({title, style, textStyle, onPress, disabled}: LinkButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    style={style}
    onPress={onPress}
    disabled={disabled}
    hitSlop={hitSlop}
  >
    <LabelText size="small" text={title} style={[styles.text, textStyle]} />
  </TouchableOpacity>
));

const styles = createStyles({text: {textDecorationLine: 'underline', color: '$black'}});
