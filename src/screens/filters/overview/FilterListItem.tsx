/*
 * Joins the texts of the chosen options for a `FilterRow`, which reads them out, and hands it a
 * `CalculatedText` that draws them.
 */
import {CalculatedText} from '@/components/texts/CalculatedText';
import {createStyles, scaleSize} from '@/core/theme';
import {FilterRow} from './FilterRow';

type FilterListItemProps = {title: string; chosen: string[]; onPress: () => void};

/** The row of a filter that is a list of options. */
export const FilterListItem = ({title, chosen, onPress}: FilterListItemProps) => {
  // With nothing chosen this is empty; the row then gets `false` as its child and shows the title
  // alone.
  const text = chosen.join(', ');
  return (
    <FilterRow title={title} value={text} onPress={onPress}>
      {text !== '' && <CalculatedText text={text} itemTitles={chosen} style={styles.value} />}
    </FilterRow>
  );
};

const styles = createStyles({
  value: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    color: '$infoTextColor',
  },
});
