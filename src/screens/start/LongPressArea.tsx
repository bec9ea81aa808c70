import {type ReactNode, useEffect, useRef} from 'react';
import {type GestureResponderEvent, View} from 'react-native';

type LongPressAreaProps = {
  onLongPress: () => void;
  /** In milliseconds. */
  minimumDuration: number;
  /** How far the finger may go meanwhile, also out of the area. */
  maximumTravel: number;
  hitSlop?: number;
  children: ReactNode;
};

const placeOf = ({nativeEvent: {pageX, pageY}}: GestureResponderEvent) => ({pageX, pageY});

/** Notices a long press on what it holds, without a mark of its own. */
export const LongPressArea = ({
  onLongPress,
  minimumDuration,
  maximumTravel,
  hitSlop,
  children,
}: LongPressAreaProps) => {
  const press = useRef({timer: setTimeout(() => {}), pageX: 0, pageY: 0});

  const start = (event: GestureResponderEvent) => {
    press.current = {...placeOf(event), timer: setTimeout(onLongPress, minimumDuration)};
  };
  const stop = () => clearTimeout(press.current.timer);
  const follow = (event: GestureResponderEvent) => {
    const {pageX, pageY} = placeOf(event);
    if (Math.hypot(pageX - press.current.pageX, pageY - press.current.pageY) > maximumTravel) {
      stop();
    }
  };
  useEffect(() => stop, []);

  return (
    <View
      hitSlop={hitSlop}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={follow}
      onResponderRelease={stop}
      onResponderTerminate={stop}
    >
      {children}
    </View>
  );
};
