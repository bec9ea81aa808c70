/*
 * Draws a framed square with the text "AI" in one of two sizes. With `onPress` it becomes a button
 * with an enlarged touch area, without it a plain view; frame and text are the same in both.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';

type AIIconProps = {small?: boolean; style?: StyleProp<ViewStyle>; onPress?: () => void};

/** The outlined badge of an AI companion's chat. */
export const AIIcon = ({small = false, style, onPress}: AIIconProps) => {
  // The caller's style stands last and so wins over the frame and the size.
  const frame = [styles.frame, small ? styles.small : styles.normal, style];
  const text = <LabelText text="AI" style={small ? styles.smallText : styles.normalText} />;
  // A plain view handles no press itself, which leaves the touch to whatever the badge lies in.
  return onPress ? (
    <TouchableOpacity hitSlop={hitSlop} style={frame} onPress={onPress}>
      {text}
    </TouchableOpacity>
  ) : (
    <View style={frame}>{text}</View>
  );
};

const styles = createStyles({
  frame: {alignItems: 'center', justifyContent: 'center', borderWidth: 1.5, borderColor: '$black'},
  normal: {width: scaleSize(22), height: scaleSize(22), borderRadius: scaleSize(8)},
  small: {width: scaleSize(18), height: scaleSize(18), borderRadius: scaleSize(6)},
  normalText: {fontSize: scaleSize(11), lineHeight: scaleSize(16), fontWeight: '600'},
  smallText: {fontSize: scaleSize(9), lineHeight: scaleSize(13), fontWeight: '600'},
});
