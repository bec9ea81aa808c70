import {View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';

/** One dot for each slide; that of the slide in front is opaque. */
export const Pagination = ({itemsCount, page}: {itemsCount: number; page: number}) => (
  <View accessible role="img" aria-label={`Page ${page + 1} of ${itemsCount}`} style={styles.row}>
    {Array.from({length: itemsCount}, (_, index) => (
      <View key={index} style={[styles.dot, index === page && styles.current]} />
    ))}
  </View>
);

const DOT = scaleSize(8);

const styles = createStyles({
  row: {flexDirection: 'row', justifyContent: 'center', gap: DOT, marginTop: scaleSize(12)},
  dot: {width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: '$black', opacity: 0.2},
  current: {opacity: 1},
});
