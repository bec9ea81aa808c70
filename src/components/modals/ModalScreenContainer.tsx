/*
 * Draws a panel in the middle of the screen over a dimmed backdrop and brings its ways out
 * together. A downward fling, a tap on the backdrop and the cross share one `close`, which goes
 * back and then tells the caller. The animated styles are applied on iOS alone, while the haptic
 * runs on its own timer on both platforms.
 */
import {useNavigation} from '@react-navigation/native';
import {type ReactNode, useEffect} from 'react';
import {
  Image,
  Pressable,
  type StyleProp,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {Directions, Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import {Blur} from '@/components/Blur';
import {hitSlop} from '@/core/theme';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {isIOS} from '@/platform/device';
import {Resources} from '@/resources';
import {closeScreen} from './closeScreen';
import {modalScreenStyles as styles} from './modalScreenStyles';
import {ENTRANCE_TIME, useModalAnimation} from './useModalAnimation';

type ModalScreenContainerProps = {
  children?: ReactNode;
  /**
   * Applied after the black variant, so it can override the panel's colour as well as its spacing.
   */
  contentContainerStyle?: StyleProp<ViewStyle>;
  isBlack?: boolean;
  /**
   * Without the cross, the backdrop becomes the close button that screen readers and keyboard
   * focus can reach.
   */
  showCloseButton?: boolean;
  /** After a swipe down, a tap outside the panel or the close button; not after the back button. */
  onClose?: () => void;
};

/** The panel of a centred modal screen over its backdrop. */
export const ModalScreenContainer = ({
  children,
  contentContainerStyle,
  isBlack = false,
  showCloseButton = true,
  onClose,
}: ModalScreenContainerProps) => {
  const navigation = useNavigation();
  const {backgroundAnimatedStyle, containerAnimatedStyle, animateBackground, animateContainer} =
    useModalAnimation();

  // The empty list starts the timer once for each mount, so a rerender does not put the haptic
  // off. The cleanup keeps it from firing for a modal that was closed during its entrance.
  useEffect(() => {
    // The entrance runs on the interface's thread: the script is idle long before its end.
    const timer = setTimeout(() => triggerHapticFeedback(), ENTRANCE_TIME);
    return () => clearTimeout(timer);
  }, []);

  // Both functions are dependencies and so must keep their identity between renders: a new one
  // would start the entrance again.
  useEffect(() => {
    // Elsewhere the navigator's transition is the whole entrance.
    if (isIOS) {
      animateBackground();
      animateContainer();
    }
  }, [animateBackground, animateContainer]);

  // `onClose` is skipped together with the going back when the screen has lost its focus, so a
  // double tap reports one closing.
  const close = () => closeScreen(navigation, onClose);
  // Navigation and the caller's function live on the script's thread; `runOnJS` keeps the
  // gesture's callback there.
  const swipeDown = Gesture.Fling().direction(Directions.DOWN).runOnJS(true).onStart(close);

  const lightening = <View style={styles.lightening} />;

  // The panel is a later sibling of the backdrop: it lies on top, and a tap on it does not reach
  // the backdrop's `Pressable`. The detector surrounds both, so a fling counts on either.
  return (
    <GestureDetector gesture={swipeDown}>
      <View style={styles.screen}>
        <Animated.View style={[styles.backdrop, isIOS && backgroundAnimatedStyle]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={Resources.strings.close}
            // One way out is enough for those who listen to the screen.
            aria-hidden={showCloseButton}
            focusable={!showCloseButton}
            style={styles.backdrop}
            onPress={close}
          >
            {isIOS ? (
              <Blur type="dark" amount={14} style={styles.backdrop}>
                {lightening}
              </Blur>
            ) : (
              <View style={styles.androidDimming}>{lightening}</View>
            )}
          </Pressable>
        </Animated.View>
        <Animated.View
          style={[
            styles.panel,
            isBlack && styles.blackPanel,
            contentContainerStyle,
            isIOS && containerAnimatedStyle,
          ]}
        >
          {children}
          {showCloseButton && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={Resources.strings.close}
              hitSlop={hitSlop}
              style={styles.closeButton}
              onPress={close}
            >
              <Image
                source={Resources.images.closeIconBlack()}
                style={[styles.closeIcon, isBlack && styles.whiteIcon]}
              />
            </TouchableOpacity>
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
};
