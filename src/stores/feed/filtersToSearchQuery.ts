import {FilterLocation, SearchArea} from '@/api/enumerations';
import {timeInterval} from '@/core/timeInterval';
import {formatTimestampToApiDate} from '@/core/utilities/apiDates';
import {milesToKms} from '@/core/utilities/distances';
import {context} from '../context';
import {lookingForOf} from '../filters/completeFilters';
import type {SearchFilters} from '../filters/filtersState';
import {MAX_AGE, MAX_AGE_IN_SEARCH, MAX_DISTANCE, MIN_AGE} from '../filters/limits';
import {type Searcher, whoIsLookedFor} from './lookingFor';
import {type SearchRecord, toSearchQuery} from './searchQuery';

type Search = {
  isFirst?: boolean;
  reload?: boolean;
  isNonBinaryWithBinary?: boolean;
  searchArea?: SearchArea;
};

/** The gender and the identity that the member has given. */
const searcher = (): Searcher => ({
  gender: context.user.profile.selectors.gender,
  genderIdentity: context.user.preferences.selectors.preferences['gender-identity'],
});

const ageOf = ({age = {min: MIN_AGE, max: MAX_AGE}}: SearchFilters) => ({
  min: age.min,
  // The highest age of the slider stands for everybody above it.
  max: age.max === MAX_AGE ? MAX_AGE_IN_SEARCH : age.max,
});

/** Where the search looks, and how many kilometres around the member. */
const placeOf = ({virtualLocation, maxDistance}: SearchFilters, area?: SearchArea) => {
  if (virtualLocation === FilterLocation.Current) {
    if (area === SearchArea.Local) {
      return {virtualLocation, maxDistance: maxDistance ? milesToKms(maxDistance) : undefined};
    }
    return area === SearchArea.MaxDistance
      ? {virtualLocation, maxDistance: milesToKms(MAX_DISTANCE)}
      : {virtualLocation: FilterLocation.Virtual};
  }
  return {virtualLocation: area === SearchArea.Virtual ? FilterLocation.Virtual : virtualLocation};
};

const commonPart = (filters: SearchFilters) => ({
  relationshipPreferences: filters['relationship-preference'],
  relationshipGoals: filters['relationship-goals'],
});

const lastOnlineOf = (filters: SearchFilters) =>
  filters['recently-online'] ? formatTimestampToApiDate(Date.now() - timeInterval.week) : undefined;

/** Keys without a value would make equal parameters differ. */
const compact = (record: SearchRecord): SearchRecord =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));

/** The feed search's query, and the same as the server keeps it. */
export const filtersToSearchQuery = (
  filters: SearchFilters,
  {isFirst = false, reload = false, isNonBinaryWithBinary, searchArea}: Search,
) => {
  const {virtualLocation, maxDistance} = placeOf(filters, searchArea);
  const session = {filterUpdated: reload, isFirstSessionSearch: reload};
  const searchParams = compact({
    isFirst,
    age: ageOf(filters),
    height: filters.height,
    virtualLocation,
    ...commonPart(filters),
    ...whoIsLookedFor(lookingForOf(filters), searcher(), isNonBinaryWithBinary),
    lastOnline: lastOnlineOf(filters),
    maxDistance,
  });
  return {
    searchParams,
    queryFromSearchParams: toSearchQuery({isFirst, ...session, ...searchParams}),
  };
};

/** For counting members by city. */
export const filtersToSearchQueryForLocations = (filters: SearchFilters, mode?: 'free' | 'sub') =>
  toSearchQuery({
    mode,
    age: ageOf(filters),
    height: filters.height,
    ...commonPart(filters),
    ...whoIsLookedFor(lookingForOf(filters), searcher()),
    lastOnline: lastOnlineOf(filters),
  });
