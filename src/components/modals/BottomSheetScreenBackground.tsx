import {TouchableWithoutFeedback, View} from 'react-native';
import {createStyles} from '@/core/theme';
import {Resources} from '@/resources';
import {type ClosableNavigation, closeScreen} from './closeScreen';

/** The dimmed rest of the screen behind a screen that is a bottom sheet; a tap closes it. */
export const BottomSheetScreenBackground = ({navigation}: {navigation: ClosableNavigation}) => (
  <TouchableWithoutFeedback
    accessibilityRole="button"
    accessibilityLabel={Resources.strings.close}
    onPress={() => closeScreen(navigation)}
  >
    <View style={styles.background} />
  </TouchableWithoutFeedback>
);

const styles = createStyles({
  background: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: '$black5',
  },
});
