import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {LabelText} from './texts';

type AIIconProps = {
  /** "card" stands in the corner of a slide, "name" beside a name. */
  variant?: 'card' | 'name';
  /** White, for the corner of a light page. */
  inverse?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The tag of an AI companion. */
export const AIIcon = ({variant = 'card', inverse = false, style}: AIIconProps) => (
  <View style={[styles.tag, styles[variant], inverse && styles.inverse, style]}>
    <LabelText
      size="small"
      text="AI"
      style={variant === 'name' ? styles.nameText : !inverse && styles.cardText}
    />
  </View>
);

const box = (size: number, radius: number) => ({
  width: scaleSize(size),
  height: scaleSize(size),
  borderRadius: scaleSize(radius),
});

const styles = createStyles({
  tag: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
  card: {...box(27, 10), backgroundColor: '$black5'},
  name: {...box(18, 7), backgroundColor: '$perfume'},
  inverse: {backgroundColor: '$white'},
  cardText: {color: '$white'},
  nameText: {fontSize: scaleSize(10), lineHeight: scaleSize(15)},
});
