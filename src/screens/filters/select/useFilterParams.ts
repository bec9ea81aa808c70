/*
 * Holds the choice of an option filter while it is edited and saves it on request. Nothing reaches
 * the store before `saveFilter`.
 */
import isEqual from 'fast-deep-equal';
import {useState} from 'react';
import {Filter} from '@/api/enumerations';
import {useIsWhiteListing} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {lookingForOf} from '@/stores/filters/completeFilters';
import {filtersOnTheWay, saveFilterChange} from '../saveFilterChange';
import {type OptionFilter, shownOptions} from './shownOptions';

/** The choice on the select screen, in the order in which it was made. */
export const useFilterParams = (type: OptionFilter) => {
  const config = useSelector(context.filters.selectors, 'filtersConfig');
  // Changes still on their way to the server are laid over the stored filters, so an editor
  // reopened quickly begins with them.
  const saved = filtersOnTheWay.useOver(useSelector(context.filters.selectors, 'filters'))[type];
  const options = shownOptions(config, type, useIsWhiteListing());
  const isMultiple = config[type]?.isMultiple ?? false;
  const [selected, setSelected] = useState(saved ?? []);

  return {
    options,
    selected,
    isMultiple,
    hasValueChanged: !isEqual(selected, saved),
    handleToggle: (id: string) =>
      setSelected(ids => {
        // A single choice is replaced, and tapping it again keeps it.
        if (!isMultiple) {
          return [id];
        }
        return ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id];
      }),
    // Takes the shown options only, so those hidden in white-listing mode are not added.
    handleToggleAll: () => setSelected(options.map(({id}) => id)),
    handleDeselectAll: () => setSelected([]),
    saveFilter: () => {
      // Only the edited key goes out; "looking for" also carries the search value derived from it.
      const change = {[type]: selected};
      saveFilterChange(
        type === Filter.LookingFor
          ? {...change, [Filter.LookingForForSearch]: lookingForOf(change)}
          : change,
      );
    },
  };
};
