/*
 * Shows the applied height range in the member's preferred unit, as a plain `FilterRow`. It edits
 * nothing: the text comes from `heightRangeText`, and a tap goes to the owner.
 */
import {usePreferredUnit} from '@/hooks/usePreferredUnit';
import {strings} from '@/resources/strings';
import {type HeightRange, heightRangeText} from '../height/heightRange';
import {FilterRow} from './FilterRow';

type FilterHeightListItemProps = {height: HeightRange | undefined; onPress: () => void};

export const FilterHeightListItem = ({height, onPress}: FilterHeightListItemProps) => {
  const unit = usePreferredUnit();
  return (
    <FilterRow
      title={strings['filters-screen-height']}
      value={heightRangeText(height, unit)}
      onPress={onPress}
    />
  );
};
