import {useLayoutEffect, useState} from 'react';
import {Gesture} from 'react-native-gesture-handler';
import {clamp, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

export const PANEL_WIDTH = 90;

/** The finger goes twice as far as the row. */
const FRICTION = 2;
const THRESHOLD = 40;
/** Seconds of the finger's last speed that count as dragged. */
const TOSS = 0.05;
const SLACK = 10;
const GLIDE = {duration: 200};

/** How far a row is drawn aside. Another `rowKey` finds it closed, even under the same finger. */
export const useSwipe = (rowKey: string, enabled: boolean) => {
  const shift = useSharedValue(0);
  const wasOpen = useSharedValue(false);
  const isHeld = useSharedValue(false);
  const wasDragged = useSharedValue(false);
  const [revealedKey, setRevealedKey] = useState<string | null>(null);

  useLayoutEffect(
    () => () => {
      shift.set(0);
      wasOpen.set(false);
      isHeld.set(false);
      setRevealedKey(null);
    },
    [rowKey, shift, wasOpen, isHeld],
  );

  const settle = (isOpen: boolean) => {
    'worklet';
    wasOpen.set(isOpen);
    shift.set(
      withTiming(isOpen ? PANEL_WIDTH : 0, GLIDE, hasArrived => {
        if (hasArrived && !isOpen) {
          scheduleOnRN(setRevealedKey, null);
        }
      }),
    );
  };

  // A row that cannot be opened takes the swipe all the same, or it would count as a tap.
  const gesture = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX([-SLACK, SLACK])
    .failOffsetY([-2 * SLACK, 2 * SLACK])
    .onBegin(() => wasDragged.set(false))
    .onStart(() => {
      wasDragged.set(true);
      if (enabled) {
        isHeld.set(true);
        scheduleOnRN(setRevealedKey, rowKey);
      }
    })
    .onUpdate(({translationX}) => {
      if (isHeld.get()) {
        const from = wasOpen.get() ? PANEL_WIDTH : 0;
        shift.set(clamp(from - translationX / FRICTION, 0, PANEL_WIDTH));
      }
    })
    .onEnd(({translationX, velocityX}, isReleased) => {
      if (isHeld.get()) {
        isHeld.set(false);
        const way = isReleased ? -(translationX + TOSS * velocityX) / FRICTION : 0;
        settle(way > (wasOpen.get() ? -THRESHOLD : THRESHOLD));
      }
    });

  const close = () => settle(false);
  return {shift, gesture, wasDragged, isRevealed: revealedKey === rowKey, close};
};
