import {type ReactNode, type Ref, useImperativeHandle, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated';
import {deviceWidth} from '@/core/theme';
import {useSidewaysDrag} from '@/platform/sidewaysDrag';
import {distanceOf, onTrack, type Track} from './positions';
import {useCarouselMotion} from './useCarouselMotion';

export type CarouselHandle = {
  /** Without `animated` it jumps, and does not count as settling. */
  scrollTo(to: {index: number; animated?: boolean}): void;
  next(): void;
  /** The slide on which it rests, or is about to. */
  getCurrentIndex(): number;
};

type CarouselProps<Item> = {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  renderItem: (slide: {item: Item; index: number}) => ReactNode;
  width?: number;
  loop?: boolean;
  defaultIndex?: number;
  /** Another key puts it back on `defaultIndex` at once, as a recycled row needs. */
  resetKey?: unknown;
  enabled?: boolean;
  /** Leaves out the slides beside the one in view, until it moves. */
  isResting?: boolean;
  /** How far a finger goes sideways before the slides follow. */
  activationDistance?: number;
  scrollAnimationDuration?: number;
  /** The whole way between the last slide and the first counts as the last. */
  isWrapOnLast?: boolean;
  /** Another slide has become the nearest. Not called for the first one. */
  onPageChange?: (index: number) => void;
  /** It has come to rest after a drag or an animated move. */
  onSnapToItem?: (index: number) => void;
  /** A finger has come down on it, whether it drags or not, or has left. */
  onTouchChange?: (isTouched: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Slides side by side, one in view, each as high as the carousel, which fills its parent. It leaves
 * upward and downward drags to what scrolls around it and inside it.
 */
export const Carousel = <Item,>({
  ref,
  data,
  renderItem,
  width = deviceWidth,
  loop = false,
  defaultIndex = 0,
  resetKey,
  enabled = true,
  isResting = false,
  activationDistance = 10,
  scrollAnimationDuration = 200,
  isWrapOnLast = false,
  onPageChange,
  onSnapToItem,
  onTouchChange,
  style,
}: CarouselProps<Item>) => {
  const count = data.length;
  const track = {count, isLoop: loop && count > 1};
  const start = {resetKey, index: defaultIndex, hasMoved: false};
  const [shown, setShown] = useState(start);
  if (shown.resetKey !== resetKey) {
    setShown(start);
  }
  const wake = () => setShown(now => (now.hasMoved ? now : {...now, hasMoved: true}));

  const reportedPage = useRef(defaultIndex);
  const {position, gesture, wasDragged, getCurrentIndex, moveBy, jumpTo} = useCarouselMotion({
    ...track,
    width,
    defaultIndex,
    resetKey,
    enabled,
    activationDistance,
    duration: scrollAnimationDuration,
    onProgress: rounded => {
      const index = onTrack(rounded, track);
      setShown(now => (now.index === index ? now : {...now, index}));
      const page = isWrapOnLast ? Math.min(rounded, count - 1) : index;
      if (page !== reportedPage.current) {
        reportedPage.current = page;
        onPageChange?.(page);
      }
    },
    onSettle: index => onSnapToItem?.(index),
    onDragStart: wake,
    onTouch: onTouchChange,
  });

  const glideBy = (steps: number) => {
    if (steps !== 0) {
      wake();
      moveBy(steps);
    }
  };
  useImperativeHandle(ref, () => ({
    scrollTo: ({index, animated}) =>
      animated ? glideBy(index - getCurrentIndex()) : jumpTo(index),
    next: () => glideBy(1),
    getCurrentIndex,
  }));

  const frame = useRef<View>(null);
  useSidewaysDrag(frame, () => wasDragged.get());

  const current = Math.min(shown.index, count - 1);
  const reach = isResting && !shown.hasMoved ? 0 : 1;
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View ref={frame} collapsable={false} style={[styles.frame, {width}, style]}>
        {data.map(
          (item, index) =>
            Math.abs(distanceOf(index, current, track)) <= reach && (
              <Slide
                key={index}
                {...{index, position, width}}
                {...track}
                isCurrent={index === current}
              >
                {renderItem({item, index})}
              </Slide>
            ),
        )}
      </View>
    </GestureDetector>
  );
};

type SlideProps = Track & {
  index: number;
  position: SharedValue<number>;
  width: number;
  isCurrent: boolean;
  children: ReactNode;
};

const Slide = ({index, position, width, count, isLoop, isCurrent, children}: SlideProps) => {
  const place = useAnimatedStyle(() => ({
    transform: [{translateX: distanceOf(index, position.get(), {count, isLoop}) * width}],
  }));
  return (
    <Animated.View aria-hidden={!isCurrent} style={[StyleSheet.absoluteFill, place]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({frame: {flex: 1, overflow: 'hidden'}});
