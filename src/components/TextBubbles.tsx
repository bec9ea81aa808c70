import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {LabelText} from './texts';

type TextBubblesProps = {
  texts: readonly string[];
  /** "small" suits the row of a list; "large" is the translucent one of the feed's slides. */
  size?: 'default' | 'small' | 'large';
  style?: StyleProp<ViewStyle>;
};

/** A wrapping row of pills, one for each text. */
export const TextBubbles = ({texts, size = 'default', style}: TextBubblesProps) => (
  <View style={[styles.row, rows[size], style]}>
    {texts.map((text, place) => (
      <View key={place} style={[styles.bubble, bubbles[size]]}>
        <LabelText size="small" text={text} style={size === 'small' && styles.smallText} />
      </View>
    ))}
  </View>
);

const styles = createStyles({
  row: {width: '100%', flexDirection: 'row', flexWrap: 'wrap'},
  bubble: {maxWidth: '100%', borderRadius: 100, backgroundColor: '$white'},
  smallText: {fontSize: scaleSize(10), lineHeight: scaleSize(15)},
});

const rows = createStyles({
  default: {gap: scaleSize(4)},
  small: {gap: scaleSize(3)},
  large: {gap: scaleSize(4), marginVertical: scaleSizeByHeight(8)},
});

const padded = (across: number, down: number) => ({
  paddingHorizontal: scaleSize(across),
  paddingVertical: scaleSize(down),
});

const bubbles = createStyles({
  default: padded(12, 4),
  small: padded(9, 3),
  large: {...padded(18, 8), backgroundColor: '$white32'},
});
