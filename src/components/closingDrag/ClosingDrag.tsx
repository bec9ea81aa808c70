import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {useSharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {ClosingDragContext} from './closingDragContext';

const DISTANCE = 80;
/** A finger that first goes so far up is not swiping down. */
const ASTRAY = 30;

const anyWay = () => Gesture.Pan().minDistance(DISTANCE);
const downwards = () =>
  Gesture.Pan()
    .maxPointers(1)
    .activeOffsetY(DISTANCE)
    .failOffsetY(-ASTRAY)
    .failOffsetX([-DISTANCE, DISTANCE]);

type ClosingDragProps = {
  onClose: () => void;
  isDownOnly?: boolean;
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A long drag over the children closes them, unless a carousel or an `InnerScrollView` used it. */
export const ClosingDrag = ({
  onClose,
  isDownOnly = false,
  enabled = true,
  style,
  children,
}: ClosingDragProps) => {
  const hasScrolled = useSharedValue(false);
  const gesture = (isDownOnly ? downwards() : anyWay())
    .enabled(enabled)
    .onBegin(() => {
      'worklet';
      hasScrolled.set(false);
    })
    .onEnd((_, isReleased) => {
      'worklet';
      if (isReleased && !hasScrolled.get()) {
        scheduleOnRN(onClose);
      }
    });
  return (
    <ClosingDragContext value={{gesture, onInnerScroll: () => hasScrolled.set(true)}}>
      <GestureDetector gesture={gesture}>
        <View collapsable={false} style={style}>
          {children}
        </View>
      </GestureDetector>
    </ClosingDragContext>
  );
};
