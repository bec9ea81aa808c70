import {StyleSheet, View} from 'react-native';
import {createStyles} from '@/core/theme';
import {LinearGradient} from '@/platform/linearGradient';

const FADE_HEIGHT = 0.755 * 147;

/** Fills its parent and fades what scrolls beneath it into white. */
export const DailyDropJoinGradient = () => (
  <View testID="daily-drop-join-gradient" style={StyleSheet.absoluteFill}>
    <LinearGradient colors={['rgba(255, 255, 255, 0)', '#fff']} style={styles.fade} />
    <View style={styles.rest} />
  </View>
);

const styles = createStyles({
  fade: {height: FADE_HEIGHT},
  rest: {flex: 1, backgroundColor: '$white'},
});
