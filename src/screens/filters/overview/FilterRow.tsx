/*
 * Lays out one touchable line of the filters list: a title, the value below it and an arrow.
 * `FilterListItem` and `FilterHeightListItem` build on it, and the location row uses it directly.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {TouchableWrapper} from '@/components/buttons';
import {ForwardArrow} from '@/components/ForwardArrow';
import {LabelText} from '@/components/texts';
import {createStyles} from '@/core/theme';

type FilterRowProps = {
  title: string;
  /**
   * Still needed when `children` draw the value, because the accessibility label is made from it.
   * An empty value without children leaves out the second line.
   */
  value: string;
  onPress: () => void;
  /** Draws the value in another way. */
  children?: ReactNode;
};

/** Names a filter and its value, and opens its editor. */
export const FilterRow = ({title, value, onPress, children}: FilterRowProps) => (
  <TouchableWrapper
    accessibilityRole="button"
    accessibilityLabel={`${title}: ${value}`}
    style={styles.row}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <LabelText text={`${title}:`} numberOfLines={1} />
      {children ||
        (value !== '' && <LabelText size="small" type="info" text={value} numberOfLines={1} />)}
    </View>
    <ForwardArrow />
  </TouchableWrapper>
);

const styles = createStyles({
  row: {
    height: ItemHeight,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '$frenchLilacLight',
  },
  texts: {flex: 1},
});
