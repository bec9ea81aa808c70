import {type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {type LabelPart, parseLabel} from './markup';
import {Text} from './Text';

type LabelTextProps = {
  /** May hold "<b>" and "<del>" parts. */
  text?: string | null;
  size?: 'small' | 'large';
  type?: 'default' | 'info' | 'error';
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  allowFontScaling?: boolean;
};

/** The application's body text. */
export const LabelText = ({
  text = '',
  size = 'large',
  type = 'default',
  style,
  numberOfLines,
  allowFontScaling = false,
}: LabelTextProps) => {
  // Parts inherit everything else; only what a tag sets has to give way to the caller's style.
  const own = StyleSheet.flatten(style);
  const partStyle = (tag: LabelPart['tag']) =>
    tag === 'b'
      ? {fontWeight: own?.fontWeight ?? '600'}
      : {textDecorationLine: own?.textDecorationLine ?? 'line-through'};
  return (
    <Text
      style={[size === 'small' ? styles.small : styles.large, styles[type], style]}
      numberOfLines={numberOfLines}
      allowFontScaling={allowFontScaling}
    >
      {parseLabel(text).map((part, place) =>
        part.tag ? (
          <Text key={place} style={partStyle(part.tag)} allowFontScaling={allowFontScaling}>
            {part.text}
          </Text>
        ) : (
          part.text
        ),
      )}
    </Text>
  );
};

const base = {
  fontFamily: '$brandFontFamily',
  fontWeight: '400',
  color: '$brandTextColor',
} as const;

const styles = createStyles({
  large: {...base, fontSize: scaleSize(16), lineHeight: scaleSize(24)},
  small: {...base, fontSize: scaleSize(14), lineHeight: scaleSize(21)},
  default: {},
  info: {color: '$infoTextColor'},
  error: {color: '$errorColor'},
});
