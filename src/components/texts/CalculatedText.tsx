import {useState} from 'react';
import {type StyleProp, type TextStyle, View} from 'react-native';
import {createStyles} from '@/core/theme';
import {Text} from './Text';

type CalculatedTextProps = {
  style?: StyleProp<TextStyle>;
  /** All titles, joined. */
  text: string;
  itemTitles: string[];
};

const SEPARATOR = ', ';
const ELLIPSIS = '…';

/** How many of the titles fit into the line, at least one. */
export const countFitting = (widths: number[], lineWidth: number, ellipsisWidth: number) => {
  let used = 0;
  let fitting = 0;
  for (const [place, width] of widths.entries()) {
    used += width;
    const isLast = place === widths.length - 1;
    if (used + (isLast ? 0 : ellipsisWidth) > lineWidth) {
      break;
    }
    fitting += 1;
  }
  return Math.max(1, fitting);
};

/** A list of choices on one line: as many whole titles as fit, then an ellipsis. */
export const CalculatedText = ({style, text, itemTitles}: CalculatedTextProps) => {
  const [lineWidth, setLineWidth] = useState(0);
  const [measured, setMeasured] = useState<Record<string, number>>({});

  const pieces = itemTitles.map((title, place) =>
    place < itemTitles.length - 1 ? title + SEPARATOR : title,
  );
  const widths = pieces.map(piece => measured[piece]);
  const isMeasured = lineWidth > 0 && widths.every(width => width !== undefined);
  const fitting = isMeasured
    ? countFitting(widths as number[], lineWidth, measured[ELLIPSIS] ?? 0)
    : pieces.length;

  return (
    <View style={styles.line} onLayout={({nativeEvent}) => setLineWidth(nativeEvent.layout.width)}>
      <Text style={style} numberOfLines={1}>
        {fitting < pieces.length ? itemTitles.slice(0, fitting).join(SEPARATOR) + ELLIPSIS : text}
      </Text>
      {!isMeasured && (
        <View style={styles.measure} aria-hidden pointerEvents="none">
          {[...new Set([...pieces, ELLIPSIS])].map(piece => (
            <Text
              key={piece}
              style={[style, styles.piece]}
              onLayout={({nativeEvent: {layout}}) =>
                setMeasured(known => ({...known, [piece]: layout.width}))
              }
            >
              {piece}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
};

const styles = createStyles({
  line: {alignSelf: 'stretch', overflow: 'hidden'},
  measure: {position: 'absolute', flexDirection: 'row', width: 10000, opacity: 0},
  piece: {flexShrink: 0},
});
