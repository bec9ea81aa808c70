import {useId, useRef, useState} from 'react';
import {
  type GestureResponderEvent,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, {Defs, G, Image, Mask, Path, Rect} from 'react-native-svg';
import {isBrowser} from '../isBrowser';
import {cellAt, percentOf, type Size} from './scratchedArea';

type ScratchOffProps = {
  image: ImageSourcePropType;
  /** Covers what lies beneath while the image is still on its way. */
  color: string;
  size: Size;
  brushWidth: number;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  /** After each touch movement, from 0 to 100. A screen reader's press scratches off all of it. */
  onProgress: (percent: number) => void;
};

/** An image that a finger rubs away. The drawing library works in the browser as on phones. */
export const ScratchOff = ({
  image,
  color,
  size,
  brushWidth,
  accessibilityLabel,
  style,
  onProgress,
}: ScratchOffProps) => {
  const mask = `scratches${useId().replace(/\W/g, '')}`;
  const [strokes, setStrokes] = useState('M0 0');
  const cells = useRef(new Set<number>());
  const corner = useRef({x: 0, y: 0});

  const scratch = ({nativeEvent: {pageX, pageY}}: GestureResponderEvent, isStart = false) => {
    const x = Math.round(pageX - corner.current.x);
    const y = Math.round(pageY - corner.current.y);
    setStrokes(before => `${before}${isStart ? `M${x} ${y}l.1 0` : `L${x} ${y}`}`);
    const cell = cellAt({x, y}, size, brushWidth);
    if (cell !== undefined) {
      cells.current.add(cell);
    }
    onProgress(percentOf(cells.current.size, size, brushWidth));
  };

  const begin = (event: GestureResponderEvent) => {
    // Once the finger has left the view, Android gives its location within whatever lies there.
    const {pageX, pageY, locationX, locationY} = event.nativeEvent;
    corner.current = {x: pageX - locationX, y: pageY - locationY};
    scratch(event, true);
  };

  return (
    <View
      accessible
      accessibilityLabel={accessibilityLabel}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={() => onProgress(100)}
      style={[size, styles.surface, style]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={scratch}
    >
      <Svg {...size}>
        <Defs>
          <Mask id={mask} maskUnits="userSpaceOnUse" x={0} y={0} {...size}>
            <Rect {...size} fill="white" />
            <Path
              d={strokes}
              fill="none"
              stroke="black"
              strokeWidth={brushWidth}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Mask>
        </Defs>
        <G mask={`url(#${mask})`}>
          <Rect {...size} fill={color} />
          <Image href={image} {...size} preserveAspectRatio="xMidYMid slice" />
        </G>
      </Svg>
    </View>
  );
};

const ACTIONS = [{name: 'activate'}];

const styles = StyleSheet.create({
  surface: {
    pointerEvents: 'box-only',
    // A browser would scroll the page under the finger, or select the texts around.
    ...(isBrowser ? ({touchAction: 'none', userSelect: 'none'} as ViewStyle) : undefined),
  },
});
