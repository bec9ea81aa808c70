import {LoadState} from '@/api/enumerations';
import type {ServerFilters} from '@/api/records';
import {MAX_AGE, MAX_DISTANCE, MAX_HEIGHT, MIN_AGE, MIN_HEIGHT} from './limits';

/** Whom the member looks for. Distances are in miles. */
export type SearchFilters = ServerFilters;

type FilterOption = {id: string; text: string; meta?: {description?: string}};

/** What the filter screens offer, by the filter's key. */
export type FiltersConfig = Record<
  string,
  {title: string; isMultiple: boolean; options: FilterOption[]}
>;

/** The last search query as the server keeps it. */
export type SearchParams = Record<string, unknown>;

export type FiltersState = {
  filtersConfig: FiltersConfig;
  /** As the server has them. An empty record belongs to a member who has none yet. */
  filters: SearchFilters;
  /** The filter screens' working copy. */
  tempFilters: SearchFilters;
  loadState: LoadState;
  /** Until then `filters` is a stand-in that nobody has chosen: it is neither edited nor saved. */
  isLoaded: boolean;
  /** Null until they are known. */
  searchParams: SearchParams | null;
};

const initialFilters = (): SearchFilters => ({
  age: {min: MIN_AGE, max: MAX_AGE},
  'looking-for': [],
  'looking-for-for-search': [],
  'relationship-preference': [],
  'relationship-goals': [],
  height: {min: MIN_HEIGHT, max: MAX_HEIGHT},
  maxDistance: MAX_DISTANCE,
});

export const initialFiltersState = (): FiltersState => ({
  filtersConfig: {},
  filters: initialFilters(),
  tempFilters: initialFilters(),
  loadState: LoadState.Initial,
  isLoaded: false,
  searchParams: null,
});

export type FiltersChange = {filters?: SearchFilters; loadState?: LoadState};

/** The server's record takes the place of the filters, a saved change goes into them. */
export const withFilters = (
  state: FiltersState,
  change: FiltersChange | undefined,
): Partial<FiltersState> => {
  if (!change) {
    return state;
  }
  const {filters: given, loadState = state.loadState} = change;
  const isWhole = change.loadState === LoadState.Fulfilled;
  const filters = {...(isWhole ? {} : state.filters), ...given};
  return {filters, tempFilters: {...filters}, loadState, isLoaded: isWhole || state.isLoaded};
};

export const withTempFilters = (state: FiltersState, change: SearchFilters) => ({
  tempFilters: {...state.tempFilters, ...change},
});
