import {Gesture} from 'react-native-gesture-handler';
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

export type ZoomSettings = {
  isDoubleTapEnabled: boolean;
  doubleTapScale: number;
  resetOnSingleTap: boolean;
  /** How many fingers drag the photo; may change while it is shown. */
  minPanPointers: number;
};

export type ZoomEvents = {
  onPanStart?: () => void;
  onPinchStart?: () => void;
  /** Only when no second tap follows. */
  onSingleTapStart?: () => void;
  onDoubleTapStart?: () => void;
  /** The scale reached, exactly 1 at rest; after a double tap the scale before it. */
  onInteractionEnd?: (scale: number) => void;
};

const LARGEST_SCALE = 6;

/** How far a zoomed photo can be dragged before its edge would leave the window's. */
const within = (offset: number, length: number, scale: number) => {
  'worklet';
  const limit = (length * (scale - 1)) / 2;
  return Math.min(limit, Math.max(-limit, offset));
};

export const useZoomGestures = (settings: ZoomSettings, events: ZoomEvents) => {
  const size = useSharedValue({width: 0, height: 0});
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const pinchedFrom = useSharedValue(1);

  const tell = (event?: () => void) => {
    'worklet';
    if (event) {
      scheduleOnRN(event);
    }
  };
  const tellEnd = (reached: number) => {
    'worklet';
    if (events.onInteractionEnd) {
      scheduleOnRN(events.onInteractionEnd, reached);
    }
  };
  const moveTo = (nextScale: number, nextX: number, nextY: number) => {
    'worklet';
    const {width, height} = size.get();
    scale.set(withTiming(nextScale));
    x.set(withTiming(within(nextX, width, nextScale)));
    y.set(withTiming(within(nextY, height, nextScale)));
  };
  /** Brings the photo back inside its window and tells where it came to rest. */
  const settle = () => {
    'worklet';
    const reached = Math.max(1, scale.get());
    moveTo(reached, x.get(), y.get());
    tellEnd(reached);
  };

  const pinch = Gesture.Pinch()
    .onStart(() => {
      pinchedFrom.set(scale.get());
      tell(events.onPinchStart);
    })
    .onUpdate(event => {
      scale.set(Math.min(LARGEST_SCALE, pinchedFrom.get() * event.scale));
    })
    .onEnd(settle);

  const pan = Gesture.Pan()
    .minPointers(settings.minPanPointers)
    .onStart(() => tell(events.onPanStart))
    .onChange(event => {
      x.set(x.get() + event.changeX);
      y.set(y.get() + event.changeY);
    })
    .onEnd(settle);

  const doubleTap = Gesture.Tap()
    .enabled(settings.isDoubleTapEnabled)
    .numberOfTaps(2)
    .onStart(event => {
      const before = scale.get();
      const {width, height} = size.get();
      tell(events.onDoubleTapStart);
      if (before === 1) {
        // The place under the finger comes to the middle.
        const reach = settings.doubleTapScale - 1;
        moveTo(
          settings.doubleTapScale,
          (width / 2 - event.x) * reach,
          (height / 2 - event.y) * reach,
        );
      } else {
        moveTo(1, 0, 0);
      }
      tellEnd(before);
    });

  const singleTap = Gesture.Tap().onStart(() => {
    if (settings.resetOnSingleTap) {
      moveTo(1, 0, 0);
    }
    tell(events.onSingleTapStart);
  });

  const imageStyle = useAnimatedStyle(() => ({
    transform: [{translateX: x.get()}, {translateY: y.get()}, {scale: scale.get()}],
  }));

  return {
    gesture: Gesture.Race(
      Gesture.Simultaneous(pinch, pan),
      Gesture.Exclusive(doubleTap, singleTap),
    ),
    imageStyle,
    setSize: ({width, height}: {width: number; height: number}) => size.set({width, height}),
  };
};
