import {setStringAsync} from 'expo-clipboard';
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {logFailure} from '@/core/guard';

const HOLD = 500;

type LongPressToCopyWrapperProps = {children: ReactNode; content: string; disabled?: boolean};

/** Holding a finger on the children copies `content`. */
export const LongPressToCopyWrapper = ({
  children,
  content,
  disabled = false,
}: LongPressToCopyWrapperProps) => {
  const copy = () => {
    // `showCopiedInApp` goes here once there are in-app notices.
    setStringAsync(content).catch(logFailure('Copying a text'));
  };
  const hold = Gesture.LongPress()
    .enabled(!disabled)
    .minDuration(HOLD)
    .shouldCancelWhenOutside(false)
    .runOnJS(true)
    .onStart(copy);
  return (
    <GestureDetector gesture={hold} touchAction="pan-y">
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
};
