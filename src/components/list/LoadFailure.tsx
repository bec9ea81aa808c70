import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

type LoadFailureProps = {onRetry: () => void; style?: StyleProp<ViewStyle>};

/** Stands where rows should have come. */
export const LoadFailure = ({onRetry, style}: LoadFailureProps) => (
  <View role="alert" style={[styles.box, style]}>
    <LabelText size="small" text={strings['network-error-alert-message']} style={styles.text} />
    <Button type="stroke" title={strings['try-again']} style={styles.button} onPress={onRetry} />
  </View>
);

const styles = createStyles({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(12),
    paddingHorizontal: scaleSize(32),
    paddingVertical: scaleSize(24),
  },
  text: {textAlign: 'center'},
  button: {width: scaleSize(160), height: scaleSize(44)},
});
