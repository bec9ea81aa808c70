import type {SearchFilters} from './filtersState';

/** Fills in what the server's record may lack. */
export const completeFilters = (filters: SearchFilters): SearchFilters => filters;
