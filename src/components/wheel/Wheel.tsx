import {
  memo,
  type ReactNode,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import {
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {debounceTime, filter, Subject} from 'rxjs';
import {Text} from '@/components/texts';
import {createStyles, scaleSize, snapIntervalOf} from '@/core/theme';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {pickerItemHeight, pickerItemsCount, pickerWrapperHeight} from './geometry';
import {snappingRow, useWheelControls} from './useWheelControls';

type WheelProps = {
  /** What is chosen here, for those who cannot see it. */
  label: string;
  rows: readonly string[];
  /** The selected row; when it changes, the wheel turns there. */
  index: number;
  /** Told when the wheel has come to rest at another row. */
  onChange: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<TextStyle>;
  /** For the row in the middle. */
  selectedStyle?: StyleProp<TextStyle>;
  /** Draws a row that is more than its text. */
  renderRow?: (index: number) => ReactNode;
};

/** A wheel that has not moved for so long is at rest. */
const REST = 100;

const rowAt = (offset: number) => Math.round(offset / pickerItemHeight);

/** Between two rows a finger still holds the wheel, or it is about to turn on. */
const isAtRow = (offset: number) => Math.abs(offset - rowAt(offset) * pickerItemHeight) < 1.5;

/** A press on a row; browsers name the place in their own way. */
const pressedRow = ({nativeEvent}: GestureResponderEvent & {nativeEvent: {offsetY?: number}}) =>
  Math.floor((nativeEvent.locationY ?? nativeEvent.offsetY) / pickerItemHeight);

type RowProps = {
  text: string;
  isCentred: boolean;
  style?: StyleProp<TextStyle>;
  selectedStyle?: StyleProp<TextStyle>;
};

const Row = memo(({text, isCentred, style, selectedStyle}: RowProps) => (
  <Text
    allowFontScaling={false}
    style={[styles.row, snappingRow, style, isCentred && [styles.centred, selectedStyle]]}
  >
    {text}
  </Text>
));

/**
 * One column of texts that is turned until the right one stands in the middle. Give it a `key` that
 * changes with the kind of its rows.
 */
export const Wheel = ({
  label,
  rows,
  index,
  onChange,
  style,
  rowStyle,
  selectedStyle,
  renderRow,
}: WheelProps) => {
  const scroll = useRef<ScrollView>(null);
  const [start] = useState({x: 0, y: index * pickerItemHeight});
  const [offsets] = useState(() => new Subject<number>());
  const [centred, setCentred] = useState(index);
  /** The row at which the wheel stands or to which it turns by itself. */
  const place = useRef(index);
  /** Whether the member has turned it since; by itself it may hesitate anywhere. */
  const isGrabbed = useRef(false);
  const [stops, countStop] = useReducer((count: number) => count + 1, 0);

  // The rows out of sight follow when the others have been drawn.
  const reach = useDeferredValue(rows.length, Math.ceil(pickerItemsCount / 2));
  const firstShown = Math.max(0, centred - reach);

  const turnTo = (row: number, animated = true) => {
    place.current = row;
    isGrabbed.current = false;
    scroll.current?.scrollTo({y: row * pickerItemHeight, animated});
  };

  const select = (row: number) => {
    const next = Math.min(Math.max(row, 0), rows.length - 1);
    if (next !== index) {
      onChange(next);
    }
  };

  const grab = () => {
    isGrabbed.current = true;
  };

  const stopAt = useEffectEvent((row: number) => {
    if (isGrabbed.current) {
      place.current = row;
      select(row);
      countStop();
    }
  });

  useEffect(() => {
    const rest = offsets
      .pipe(debounceTime(REST), filter(isAtRow))
      .subscribe(offset => stopAt(rowAt(offset)));
    return () => rest.unsubscribe();
  }, [offsets]);

  // A browser does not know `contentOffset`.
  const turnToStart = useEffectEvent(() => turnTo(index, false));
  useLayoutEffect(() => turnToStart(), []);

  // Also after a stop: the owner may have taken another row than the one offered.
  useEffect(() => {
    if (place.current !== index) {
      turnTo(index);
    }
  }, [index, stops]);

  const follow = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {y} = nativeEvent.contentOffset;
    setCentred(rowAt(y));
    offsets.next(y);
  };

  const step = (by: number) => select(index + by);
  const controls = useWheelControls({scroll, rowHeight: pickerItemHeight, grab, step});

  return (
    <View
      accessible
      // With `role="slider"` VoiceOver could not move it.
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={rows.length - 1}
      aria-valuenow={index}
      aria-valuetext={rows[index]}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={({nativeEvent}) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      style={[styles.frame, style]}
      {...controls}
    >
      <ScrollView
        ref={scroll}
        contentOffset={start}
        snapToInterval={snapIntervalOf(pickerItemHeight)}
        decelerationRate="fast"
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        nestedScrollEnabled
        scrollsToTop={false}
        contentContainerStyle={styles.content}
        onScrollBeginDrag={grab}
        onScroll={follow}
      >
        <Pressable
          accessible={false}
          focusable={false}
          style={[
            styles.rows,
            {height: rows.length * pickerItemHeight, paddingTop: firstShown * pickerItemHeight},
          ]}
          onPress={event => select(pressedRow(event))}
        >
          {rows.slice(firstShown, centred + reach + 1).map((text, shown) =>
            renderRow ? (
              <View key={text} style={[styles.drawnRow, snappingRow]}>
                {renderRow(firstShown + shown)}
              </View>
            ) : (
              <Row
                key={text}
                text={text}
                isCentred={text === rows[centred]}
                style={rowStyle}
                selectedStyle={selectedStyle}
              />
            ),
          )}
        </Pressable>
      </ScrollView>
    </View>
  );
};

const styles = createStyles({
  frame: {height: pickerWrapperHeight},
  content: {paddingVertical: (pickerWrapperHeight - pickerItemHeight) / 2},
  rows: {pointerEvents: 'box-only'},
  row: {
    height: pickerItemHeight,
    lineHeight: pickerItemHeight,
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(20),
    color: '$woodSmoke',
    opacity: 0.25,
  },
  drawnRow: {height: pickerItemHeight, justifyContent: 'center'},
  centred: {fontSize: scaleSize(22), opacity: 1},
});
