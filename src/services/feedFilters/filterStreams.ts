import {combineLatest, filter, map} from 'rxjs';
import {LoadState, UserTagType} from '@/api/enumerations';
import {context} from '@/stores/context';

export const isEmpty = (record: object) => Object.keys(record).length === 0;

export const isFirstPartComplete = (tags: readonly string[]) =>
  tags.includes(UserTagType.OnboardingFirstPartComplete) ||
  tags.includes(UserTagType.OnboardingComplete);

/** The filters as the server has them; nothing before they are loaded. */
export const loadedFilters = () => {
  const {filters$, loadState$} = context.filters.selectors;
  return combineLatest([filters$, loadState$]).pipe(
    filter(([, loadState]) => loadState === LoadState.Fulfilled),
    map(([filters]) => filters),
  );
};
