import {View} from 'react-native';
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated';
import {createStyles, scaleSizeByHeight} from '@/core/theme';

const barMaxWidth = 50;

/** How much of the pile is done, from 0 to 1. */
export const ProgressBar = ({progress}: {progress: number}) => {
  const filled = useAnimatedStyle(() => ({width: withTiming(progress * barMaxWidth)}));
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      style={styles.track}
    >
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
};

const styles = createStyles({
  track: {
    width: barMaxWidth,
    height: 5,
    borderRadius: 10,
    marginBottom: scaleSizeByHeight(16),
    backgroundColor: '$black2',
  },
  fill: {height: '100%', borderRadius: 10, backgroundColor: '$black'},
});
