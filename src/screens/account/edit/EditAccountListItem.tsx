import {CalculatedText} from '@/components/texts/CalculatedText';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {EditAccountListTextItem} from './EditAccountListTextItem';

type EditAccountListItemProps = {title: string; chosen: string[]; onPress?: () => void};

/** The row of a field with options: one stands beside the title, several below it. */
export const EditAccountListItem = ({title, chosen, onPress}: EditAccountListItemProps) => {
  const text = chosen.join(', ');
  return (
    <EditAccountListTextItem
      title={title}
      value={text || strings.add}
      valueOnNewRow={chosen.length > 1}
      onPress={onPress}
    >
      <CalculatedText text={text} itemTitles={chosen} style={styles.value} />
    </EditAccountListTextItem>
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
