/*
 * Covers a photo with an animated blur and a "show" label, and reports presses to the parent. When
 * `shouldAnimate` turns true, two shared values run down from 1 to 0: one thins the blur and the
 * label, the other fades out the whole glass. The end is then reported, and the parent has to
 * remove the overlay.
 */
import {BlurView} from 'expo-blur';
import {memo, useEffect} from 'react';
import Animated, {
  interpolate,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {strings} from '@/resources/strings';
import {mediaStyles} from './mediaStyles';

const AnimatedBlur = Animated.createAnimatedComponent(BlurView);

/**
 * In milliseconds. The fade lies inside the reveal: the blur thins from 0 to 600 and the glass
 * fades from 400 to 600, so both end together.
 */
const REVEAL = 600;
const LAST_FADE = 200;

type BlurPhotoMessageOverlayProps = {
  shouldAnimate: boolean;
  onPress: () => void;
  onAnimationFinish: () => void;
};

/** The frosted glass over a locked photo; it thaws when `shouldAnimate` holds. */
export const BlurPhotoMessageOverlay = memo(
  ({shouldAnimate, onPress, onAnimationFinish}: BlurPhotoMessageOverlayProps) => {
    const frost = useSharedValue(1);
    const opacity = useSharedValue(1);
    // Left out of the effect's dependencies, so a new callback from the parent does not start the
    // animation again.
    const finish = useEffectEvent(onAnimationFinish);

    useEffect(() => {
      if (shouldAnimate) {
        // The callback of `withTiming` runs on the UI thread, while `finish` belongs to the
        // JavaScript one. `scheduleOnRN` carries the call back, and takes a function made here,
        // outside the worklet.
        const tell = () => finish();
        frost.set(withTiming(0, {duration: REVEAL}));
        const fade = withTiming(0, {duration: LAST_FADE}, () => scheduleOnRN(tell));
        opacity.set(withDelay(REVEAL - LAST_FADE, fade));
      }
    }, [shouldAnimate, frost, opacity]);

    // Full frost gives an intensity of 50, half gives 27.5 and none still gives 5. The last trace
    // of blur therefore goes by the opacity, not by this value.
    const blur = useAnimatedProps(() => ({intensity: interpolate(frost.get(), [0, 1], [5, 50])}));
    const glassStyle = useAnimatedStyle(() => ({opacity: opacity.get()}));
    const labelStyle = useAnimatedStyle(() => ({opacity: frost.get()}));
    return (
      <TouchableOpacity
        accessibilityLabel="Show the photo"
        activeOpacity={1}
        style={mediaStyles.layer}
        onPress={onPress}
        // A long press is the menu's; without a handler it would end as a press.
        onLongPress={() => {}}
      >
        <Animated.View style={[mediaStyles.layer, glassStyle]}>
          <AnimatedBlur tint="light" animatedProps={blur} style={mediaStyles.layer} />
        </Animated.View>
        <Animated.View style={[styles.pill, labelStyle]}>
          <LabelText size="small" text={strings.show} style={mediaStyles.whiteText} />
        </Animated.View>
      </TouchableOpacity>
    );
  },
);

const styles = createStyles({
  pill: {
    position: 'absolute',
    right: scaleSize(15),
    bottom: scaleSize(15),
    paddingHorizontal: scaleSize(12),
    paddingTop: scaleSize(3),
    paddingBottom: scaleSize(4),
    borderRadius: scaleSize(100),
    backgroundColor: '$black5',
  },
});
