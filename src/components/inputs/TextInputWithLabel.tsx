import {View} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {TextInput, type TextInputProps} from './TextInput';

/** A text field with a small label set into its upper border. */
export const TextInputWithLabel = ({label, ...props}: TextInputProps & {label: string}) => (
  <View style={styles.container}>
    <TextInput accessibilityLabel={label} {...props} />
    <View style={styles.patch} pointerEvents="none">
      <Text style={styles.label} allowFontScaling={false}>
        {label}
      </Text>
    </View>
  </View>
);

const styles = createStyles({
  container: {width: '100%'},
  patch: {
    position: 'absolute',
    top: scaleSize(-8),
    left: scaleSize(20),
    paddingHorizontal: scaleSize(4),
    backgroundColor: '$white',
  },
  label: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(10),
    lineHeight: scaleSize(16),
    color: '$infoTextColor',
  },
});
