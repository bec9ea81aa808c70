import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {createFiltersActions} from './createFiltersActions';
import {initialFiltersState, withFilters, withTempFilters} from './filtersState';

export const FiltersModel = defineModel({
  name: 'filters',
  state: initialFiltersState,
  actions: createFiltersActions,
  on: {
    fetchFiltersConfig: (_state, filtersConfig) => ({filtersConfig}),
    fetchFilters: withFilters,
    fetchSearchParams: (state, change) => change ?? state,
    saveFilters: withFilters,
    saveSearchParams: (state, change) => change ?? state,
    setTempFilters: withTempFilters,
    resetTempFilters: ({filters}) => ({tempFilters: {...filters}}),
  },
  loads: {
    // Each step of a load makes a new record of them, so they are compared by their content.
    fetchFilters: ({filters}) => ({...filters}),
    fetchSearchParams: state => state.searchParams,
  },
});

/** Whom the member looks for, and what the filter screens offer. */
export const createFiltersModel = () => {
  const {store, actions} = Flux.shared().get(FiltersModel);
  const selectors = selectorsOf(store, {
    filters: byValue(state => state.filters),
    locationFilter: state => state.filters.virtualLocation,
    loadState: state => state.loadState,
    isLoaded: state => state.isLoaded,
    tempFilters: byValue(state => state.tempFilters),
    filtersConfig: byValue(state => state.filtersConfig),
    searchParams: byValue(state => state.searchParams),
  });
  return {store, actions, selectors};
};
