import {Filter} from '@/api/enumerations';
import type {FiltersConfig} from '@/stores/filters/filtersState';
import {excludedLookingForOptions} from '@/stores/profile/dictionaries';

/** The filters whose value is a list of option ids. */
export type OptionFilter =
  typeof Filter.LookingFor | typeof Filter.RelationshipPreference | typeof Filter.RelationshipGoals;

/** In white-listing mode nobody looks for a couple. */
export const shownOptions = (
  config: FiltersConfig,
  type: OptionFilter,
  isWhiteListing: boolean,
) => {
  const options = config[type]?.options ?? [];
  return isWhiteListing && type === Filter.LookingFor
    ? options.filter(({id}) => !excludedLookingForOptions.includes(id))
    : options;
};
