/*
 * Moves its children between a place below the header and one above the screen, animating the
 * transform. It keeps no state of being shown: a swipe up calls `onSwipeUp`, and the owner must
 * then turn `isShown` off. The children stay mounted while out of sight, hidden from screen
 * readers.
 */
import {type ReactNode, useState} from 'react';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize} from '@/core/theme';

/**
 * Exported because `BannerDifferentLocations` times its hold and the removal of its text by it.
 */
export const SLIDE_DURATION = 300;

const BELOW_HEADER = HEADER_HEIGHT_WITH_INSET + 5;
const ABOVE_SCREEN = -150;
const SWIPE = 20;

type SlidingBannerProps = {isShown: boolean; onSwipeUp: () => void; children: ReactNode};

/** Stands below the feed's header, or out of sight above the screen. */
export const SlidingBanner = ({isShown, onSwipeUp, children}: SlidingBannerProps) => {
  // Zero until the first layout, when the usual -150 applies. A height of 95 keeps -150, while 210
  // moves the banner to -210.
  const [height, setHeight] = useState(0);
  // Starts after 20 points upwards and gives up after 20 downwards, so a tap still reaches the
  // banner's buttons. `runOnJS` is needed because `onSwipeUp` is an ordinary function, not a
  // worklet.
  const swipeUp = Gesture.Pan()
    .activeOffsetY(-SWIPE)
    .failOffsetY(SWIPE)
    .runOnJS(true)
    .onStart(onSwipeUp);
  return (
    <GestureDetector gesture={swipeUp}>
      <TransitionView
        aria-hidden={!isShown}
        onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
        style={[
          styles.banner,
          {
            // Two banners are higher than the usual way up.
            transform: [{translateY: isShown ? BELOW_HEADER : Math.min(ABOVE_SCREEN, -height)}],
            transitionProperty: 'transform',
            transitionDuration: `${SLIDE_DURATION}ms`,
          },
        ]}
      >
        {children}
      </TransitionView>
    </GestureDetector>
  );
};

/**
 * Being absolute, the banner takes no room from the cards below it.
 */
const styles = createStyles({
  banner: {position: 'absolute', top: 0, left: scaleSize(16), right: scaleSize(16)},
});
