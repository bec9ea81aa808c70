/*
 * Wraps the children in a long-press gesture that hands `content` to `copyText` after half a
 * second.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {copyText} from './copyText';

const HOLD = 500;

type LongPressToCopyWrapperProps = {children: ReactNode; content: string; disabled?: boolean};

/** Holding a finger on the children copies `content`. */
export const LongPressToCopyWrapper = ({
  children,
  content,
  disabled = false,
}: LongPressToCopyWrapperProps) => {
  // `runOnJS` keeps the callback on the JavaScript thread, where `copyText` can be called
  // directly.
  const hold = Gesture.LongPress()
    .enabled(!disabled)
    .minDuration(HOLD)
    .shouldCancelWhenOutside(false)
    .runOnJS(true)
    .onStart(() => copyText(content));
  // Without `collapsable={false}` Android may flatten the view away and leave the gesture nothing
  // to attach to.
  return (
    <GestureDetector gesture={hold} touchAction="pan-y">
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
};
