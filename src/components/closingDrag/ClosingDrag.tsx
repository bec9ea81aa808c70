import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {useSharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {ClosingDragContext} from './closingDragContext';

const DISTANCE = 80;

type ClosingDragProps = {onClose: () => void; style?: StyleProp<ViewStyle>; children: ReactNode};

/** A long drag over the children closes them, unless a carousel or an `InnerScrollView` used it. */
export const ClosingDrag = ({onClose, style, children}: ClosingDragProps) => {
  const hasScrolled = useSharedValue(false);
  const gesture = Gesture.Pan()
    .minDistance(DISTANCE)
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
