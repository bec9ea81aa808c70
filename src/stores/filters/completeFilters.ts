import {UserTagType} from '@/api/enumerations';
import {getIsWhiteListing} from '@/hooks/whiteListing';
import {context} from '../context';
import {allLookingForFilters, allLookingForFiltersWhiteListing} from '../profile/dictionaries';
import type {SearchFilters} from './filtersState';

/** Whom to search for: without a choice, everybody who could be chosen. */
export const lookingForOf = ({'looking-for': chosen = []}: SearchFilters): string[] => {
  if (chosen.length > 0) {
    return chosen;
  }
  return getIsWhiteListing() ? allLookingForFiltersWhiteListing : allLookingForFilters;
};

/** Fills in what the server's record may lack. A member without filters gets them elsewhere. */
export const completeFilters = (filters: SearchFilters): SearchFilters => {
  if (!filters['looking-for']) {
    return filters;
  }
  const isSubscriber = context.user.tags.selectors.tags.includes(UserTagType.Subscription);
  return {
    'recently-online': isSubscriber,
    ...filters,
    'looking-for-for-search': filters['looking-for-for-search'] ?? lookingForOf(filters),
  };
};
