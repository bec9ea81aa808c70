import {
  DESIRES,
  EXPLAINED_GENDERS,
  LOOKING_FOR,
  RELATIONSHIP_GOALS,
  RELATIONSHIP_PREFERENCES,
} from '../quiz/vocabulary';
import type {FiltersConfig} from './filtersState';

/** Offered while the server's own configuration cannot be had. */
export const builtInFiltersConfig: FiltersConfig = {
  'looking-for': {
    title: "I'm Looking for",
    isMultiple: true,
    options: [...LOOKING_FOR, ...EXPLAINED_GENDERS],
  },
  desires: {title: 'Desires', isMultiple: true, options: DESIRES},
  'relationship-preference': {
    title: 'Relationship Preference',
    isMultiple: true,
    options: RELATIONSHIP_PREFERENCES,
  },
  'relationship-goals': {
    title: 'Relationship Goals',
    isMultiple: true,
    options: RELATIONSHIP_GOALS,
  },
};
