/*
 * Gives the age and distance sliders the same frame: title and value at the two ends of one line,
 * the slider beneath. It holds no state, so the value text changes only when the owner passes a
 * new one.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

type SliderRowProps = {title: string; value: string; children: ReactNode};

/** A slider below its title and its value in words. */
export const SliderRow = ({title, value, children}: SliderRowProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <LabelText text={title} />
      <LabelText text={value} />
    </View>
    {children}
  </View>
);

const styles = createStyles({
  row: {
    paddingVertical: scaleSize(16),
    borderBottomWidth: 1,
    borderBottomColor: '$frenchLilacLight',
  },
  texts: {flexDirection: 'row', justifyContent: 'space-between', marginBottom: scaleSize(16)},
});
