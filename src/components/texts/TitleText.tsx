import type {StyleProp, TextStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {parseTitle} from './markup';
import {Text, type TextProps} from './Text';

type TitleTextProps = {
  /** May hold one "<b>" part, which keeps the dark colour whatever colour the title has. */
  text?: string;
  size?: 'small' | 'medium' | 'large' | 'extraLarge';
  style?: StyleProp<TextStyle>;
  allowFontScaling?: boolean;
  numberOfLines?: number;
  onLayout?: TextProps['onLayout'];
};

/** The title of a screen or a modal. */
export const TitleText = ({
  text = '',
  size = 'large',
  style,
  allowFontScaling = false,
  numberOfLines,
  onLayout,
}: TitleTextProps) => {
  const {lead, highlighted, tail} = parseTitle(text);
  return (
    <Text
      accessibilityRole="header"
      style={[styles.title, styles[size], style]}
      allowFontScaling={allowFontScaling}
      numberOfLines={numberOfLines}
      onLayout={onLayout}
    >
      {lead}
      {highlighted !== '' && (
        <Text style={styles.highlighted} allowFontScaling={allowFontScaling}>
          {highlighted}
        </Text>
      )}
      {tail}
    </Text>
  );
};

const sized = (fontSize: number, lineHeight: number) => ({
  fontSize: scaleSize(fontSize),
  lineHeight: scaleSize(lineHeight),
});

const styles = createStyles({
  title: {
    fontFamily: '$mainTitleFontFamily',
    fontWeight: '700',
    color: '$woodSmoke',
    ...sized(32, 43),
  },
  small: sized(24, 36),
  medium: sized(28, 37),
  large: {},
  extraLarge: sized(36, 43),
  highlighted: {color: '$woodSmoke'},
});
