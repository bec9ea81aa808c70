import {useLayoutEffect, useRef} from 'react';
import {Gesture} from 'react-native-gesture-handler';
import {
  cancelAnimation,
  Easing,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {type DragEvent, useSidewaysWay} from '@/hooks/useSidewaysWay';
import {dragged, onTrack, restingPlace, type Track} from './positions';

type Motion = Track & {
  width: number;
  defaultIndex: number;
  resetKey: unknown;
  enabled: boolean;
  activationDistance: number;
  duration: number;
  /** The rounded position: in a loop's wrap it may be the count. */
  onProgress: (rounded: number) => void;
  onSettle: (index: number) => void;
  onDragStart: () => void;
  onTouch?: (isTouched: boolean) => void;
};

/** A finger that has gone so far up or down is scrolling. */
const VERTICAL_LIMIT = 14;
const EASING = Easing.out(Easing.quad);

/** Moves on the interface thread; the script hears only of whole slides. */
export const useCarouselMotion = ({
  count,
  isLoop,
  width,
  defaultIndex,
  resetKey,
  enabled,
  activationDistance,
  duration,
  onProgress,
  onSettle,
  onDragStart,
  onTouch,
}: Motion) => {
  const track = {count, isLoop};
  const position = useSharedValue(defaultIndex);
  /** Where it rests, or is about to. */
  const target = useSharedValue(defaultIndex);
  const grip = useSharedValue(0);
  const wasDragged = useSharedValue(false);

  const glideTo = (place: number) => {
    'worklet';
    target.set(place);
    position.set(
      withTiming(place, {duration, easing: EASING}, isFinished => {
        if (isFinished) {
          scheduleOnRN(onSettle, onTrack(place, track));
        }
      }),
    );
  };
  const jumpTo = (index: number) => {
    target.set(index);
    position.set(index);
  };
  const getCurrentIndex = () => onTrack(target.get(), track);
  const moveBy = (steps: number) => {
    const place = isLoop ? target.get() + steps : onTrack(target.get() + steps, track);
    if (place !== target.get()) {
      glideTo(place);
    }
  };

  // After some rounds the position means another slide as soon as the count changes.
  const last = useRef({resetKey, count, isLoop});
  useLayoutEffect(() => {
    const before = last.current;
    last.current = {resetKey, count, isLoop};
    if (before.resetKey !== resetKey) {
      jumpTo(defaultIndex);
    } else if (before.count !== count) {
      jumpTo(onTrack(onTrack(target.get(), before), {count, isLoop: false}));
    }
  });

  useAnimatedReaction(
    () => Math.round(onTrack(position.get(), track)),
    (rounded, before) => {
      // It may have been moved before the first look.
      if (rounded !== (before ?? defaultIndex)) {
        scheduleOnRN(onProgress, rounded);
      }
    },
  );

  const way = useSidewaysWay(activationDistance);
  const follow = (event: DragEvent) => {
    'worklet';
    position.set(dragged(grip.get() - way.wayOf(event) / width, track));
  };

  const gesture = Gesture.Pan()
    .enabled(enabled && count > 1)
    .maxPointers(1)
    .activeOffsetX([-activationDistance, activationDistance])
    .failOffsetY([-VERTICAL_LIMIT, VERTICAL_LIMIT])
    .onBegin(event => {
      way.begin(event);
      wasDragged.set(false);
      if (onTouch) {
        scheduleOnRN(onTouch, true);
      }
    })
    .onStart(event => {
      cancelAnimation(position);
      way.start(event);
      grip.set(position.get());
      follow(event);
      wasDragged.set(true);
      scheduleOnRN(onDragStart);
    })
    .onUpdate(event => follow(event))
    .onEnd(({velocityX}, isReleased) => {
      const from = target.get();
      glideTo(isReleased ? restingPlace(from, position.get(), velocityX, track) : from);
    })
    .onFinalize(() => {
      if (onTouch) {
        scheduleOnRN(onTouch, false);
      }
    });

  return {position, gesture, wasDragged, getCurrentIndex, moveBy, jumpTo};
};
