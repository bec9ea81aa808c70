import {View} from 'react-native';
import {createStyles} from '@/core/theme';

/** Fills the lower half of a screen, where the clouds in front of it end. */
export const LilacGround = () => <View style={styles.ground} />;

const styles = createStyles({
  ground: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: '50%',
    backgroundColor: '$frenchLilacLight',
  },
});
