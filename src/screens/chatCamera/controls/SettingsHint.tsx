import {useEffect} from 'react';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {Text} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {Glass} from './Glass';

const READING_TIME = 1000;
/** With less motion the pause would be skipped, and the hint never seen. */
const ALWAYS = ReduceMotion.Never;

type SettingsHintProps = {text: string; isActive: boolean};

/** Says for a second what a setting stands at: when it becomes active, and when its text changes. */
export const SettingsHint = ({text, isActive}: SettingsHintProps) => {
  const opacity = useSharedValue(0);
  useEffect(() => {
    const fadeOut = withTiming(0);
    opacity.set(
      isActive
        ? withSequence(ALWAYS, withTiming(1), withDelay(READING_TIME, fadeOut, ALWAYS))
        : fadeOut,
    );
  }, [text, isActive, opacity]);

  const fade = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return (
    <Animated.View style={[styles.pill, fade]}>
      <Glass />
      <Text allowFontScaling={false} style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
};

const styles = createStyles({
  pill: {height: 23, justifyContent: 'center', borderRadius: 12, overflow: 'hidden'},
  text: {paddingHorizontal: 10, fontFamily: '$brandFontFamily', fontSize: 11, color: '$white'},
});
