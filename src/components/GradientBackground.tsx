import {memo} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles} from '@/core/theme';
import {LinearGradient} from '@/platform/linearGradient';

/** From white to lilac over the first 812 points, whatever its height; lilac below them. */
export const GradientBackground = memo(({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.background, style]}>
    <LinearGradient
      colors={['#fff', '#FAF1FB', '#F2DAF5']}
      locations={[0, 0.622777, 1]}
      style={styles.gradient}
    />
  </View>
));

const styles = createStyles({
  background: {overflow: 'hidden', backgroundColor: '#F2DAF5'},
  gradient: {height: 812},
});
