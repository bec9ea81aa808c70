import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';

type PillProps = {
  text: string;
  /** With a warning sign, and in capitals. */
  isWarning?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const Pill = ({text, isWarning = false, style}: PillProps) => (
  <View style={[styles.pill, style]}>
    {isWarning && <Image source={images.warningIconTriangle()} style={styles.sign} />}
    <LabelText size="small" text={isWarning ? text.toUpperCase() : text} style={styles.text} />
  </View>
);

const styles = createStyles({
  pill: {
    alignSelf: 'center',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(6),
    paddingVertical: scaleSize(6),
    paddingHorizontal: scaleSize(16),
    borderRadius: scaleSize(100),
    backgroundColor: '$frenchLilacLight',
  },
  sign: {width: scaleSize(24), height: scaleSize(24)},
  text: {flexShrink: 1, textAlign: 'center', fontWeight: '600'},
});
