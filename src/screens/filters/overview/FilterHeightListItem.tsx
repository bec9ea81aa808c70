import {useState} from 'react';
import {preferredUnit} from '@/core/utilities/heights';
import {useOnFocus} from '@/hooks/useOnFocus';
import {strings} from '@/resources/strings';
import {type HeightRange, heightRangeText} from '../height/heightRange';
import {FilterRow} from './FilterRow';

type FilterHeightListItemProps = {height: HeightRange | undefined; onPress: () => void};

export const FilterHeightListItem = ({height, onPress}: FilterHeightListItemProps) => {
  // The editor may have stored another unit.
  const [unit, setUnit] = useState(preferredUnit);
  useOnFocus(() => setUnit(preferredUnit()));
  return (
    <FilterRow
      title={strings['filters-screen-height']}
      value={heightRangeText(height, unit)}
      onPress={onPress}
    />
  );
};
