/*
 * Wraps a row so that it can be drawn aside to uncover a delete button. useSwipe turns the drag
 * into a shift, which moves the row, and says when the panel is revealed. From then on two buttons
 * lie over the row: one across all of it that closes, and the panel itself, which runs the
 * caller's action and closes too.
 */
import {type ReactNode, useRef} from 'react';
import {Image, Pressable, StyleSheet, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {TouchableOpacity} from '@/components/buttons';
import {createStyles} from '@/core/theme';
import {useSidewaysDrag} from '@/platform/sidewaysDrag';
import {Resources} from '@/resources';
import {PANEL_WIDTH, useSwipe} from './useSwipe';

type SwipeableRowProps = {
  /** Whose row it is now. */
  rowKey: string;
  /**
   * Goes to useSwipe, which runs the gesture; the children are drawn either way.
   */
  enabled: boolean;
  /** The panel was pressed. */
  onPress: () => void;
  testID?: string;
  children: ReactNode;
};

/** A swipe to the left draws a panel for deleting in from the row's right edge. */
export const SwipeableRow = ({rowKey, enabled, onPress, testID, children}: SwipeableRowProps) => {
  const {strings, images} = Resources;
  const {shift, gesture, wasDragged, isRevealed, close} = useSwipe(rowKey, enabled);
  // The shift counts to the left: a shift of 40 moves the row by -40.
  const aside = useAnimatedStyle(() => ({transform: [{translateX: -shift.get()}]}));
  const frame = useRef<View>(null);
  // Passes a function and not a value, so that the drag is read at the moment of asking.
  useSidewaysDrag(frame, () => wasDragged.get());

  // Closes without waiting for what onPress has started.
  const press = () => {
    onPress();
    close();
  };
  // `pan-y` leaves vertical scrolling to the browser. The closing button comes before the panel,
  // so the panel lies on top and gets its own presses.
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View ref={frame} testID={testID} collapsable={false} style={styles.frame}>
        <Animated.View style={[styles.track, aside]}>
          {children}
          {isRevealed && (
            <>
              <Pressable
                role="button"
                aria-label={strings.close}
                style={StyleSheet.absoluteFill}
                onPress={close}
              />
              <TouchableOpacity
                accessibilityLabel={strings.delete}
                activeOpacity={0.8}
                style={styles.panel}
                onPress={press}
              >
                <Image source={images.menuDeleteIcon()} style={styles.icon} />
              </TouchableOpacity>
            </>
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
};

/**
 * The frame cuts off what hangs over. The negative margin widens the track by the panel and the
 * padding takes the same width back from the children: with a frame of 360 and a panel of 80, the
 * track would be 440 and the row still 360.
 */
const styles = createStyles({
  frame: {overflow: 'hidden'},
  // Wide enough to hold the panel: Android hands no touch to what lies outside its parent.
  track: {marginRight: -PANEL_WIDTH, paddingRight: PANEL_WIDTH},
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: PANEL_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black',
  },
  icon: {width: 30, height: 30, tintColor: '$white'},
});
