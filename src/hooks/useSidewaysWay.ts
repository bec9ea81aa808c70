import type {
  GestureStateChangeEvent,
  GestureUpdateEvent,
  PanGestureHandlerEventPayload,
} from 'react-native-gesture-handler';
import {useSharedValue} from 'react-native-reanimated';

export type DragEvent =
  | GestureStateChangeEvent<PanGestureHandlerEventPayload>
  | GestureUpdateEvent<PanGestureHandlerEventPayload>;

/**
 * How far a finger has dragged something sideways. A drag itself counts from the move that makes it
 * one, and a busy page joins a whole swipe into that move. Here only the `slack` is left out that it
 * takes to begin.
 */
export const useSidewaysWay = (slack: number) => {
  const begunAt = useSharedValue(0);
  const missed = useSharedValue(0);
  return {
    begin: ({absoluteX}: DragEvent) => {
      'worklet';
      begunAt.set(absoluteX);
    },
    start: ({absoluteX, translationX}: DragEvent) => {
      'worklet';
      const way = absoluteX - begunAt.get();
      missed.set(way - Math.sign(way) * Math.min(Math.abs(way), slack) - translationX);
    },
    wayOf: ({translationX}: DragEvent) => {
      'worklet';
      return translationX + missed.get();
    },
  };
};
