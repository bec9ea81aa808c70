import {createContext, type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';

/** How a `PageScroll` says whether it stands at its top. */
export const ReportTop = createContext<((isAtTop: boolean) => void) | undefined>(undefined);

/** Less than the way after which a phone's scroll view takes the finger. */
const ACTIVATION = 7;
const FAR_ENOUGH = 80;
const FAST_ENOUGH = 600;

type SwipeDownToCloseProps = {enabled?: boolean; onClose: () => void; children: ReactNode};

/** One page that closes on a downward swipe. A `PageScroll` in it scrolls back to its top first. */
export const SwipeDownToClose = ({enabled = true, onClose, children}: SwipeDownToCloseProps) => {
  const [isAtTop, setAtTop] = useState(true);
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .enabled(enabled && isAtTop)
    .maxPointers(1)
    .activeOffsetY(ACTIVATION)
    .failOffsetY(-ACTIVATION)
    .failOffsetX([-10, 10])
    .onEnd(({translationY, velocityY}, isReleased) => {
      if (isReleased && (translationY > FAR_ENOUGH || velocityY > FAST_ENOUGH)) {
        onClose();
      }
    });
  return (
    <GestureDetector gesture={swipe}>
      <View collapsable={false} style={styles.page}>
        <ReportTop value={setAtTop}>{children}</ReportTop>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({page: {flex: 1}});
