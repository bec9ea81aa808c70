import {Children, type ReactNode} from 'react';
import {View} from 'react-native';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

/** A screen's heading, and rows with a line between each two. */
export const RowList = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={styles.list}>
    <TitleText size="extraLarge" text={title} style={styles.title} />
    {Children.map(children, (row, place) => (
      <View style={place > 0 && styles.line}>{row}</View>
    ))}
  </View>
);

const styles = createStyles({
  list: {paddingHorizontal: scaleSize(24)},
  title: {marginTop: scaleSize(8), marginBottom: scaleSize(16)},
  line: {borderTopWidth: 1, borderTopColor: '$frenchLilacLight'},
});
