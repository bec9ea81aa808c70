import {combineLatest, filter, take} from 'rxjs';
import {LoadState, UserTagType} from '@/api/enumerations';
import {safeSubscribe} from '@/core/streams';
import {getIsWhiteListing} from '@/hooks/whiteListing';
import {context} from '@/stores/context';
import {excludedLookingForOptions} from '@/stores/profile/dictionaries';
import {isEmpty, isFirstPartComplete, loadedFilters} from './filterStreams';

/** "Recently online" is for subscribers. Tags that are not loaded yet prove nobody to be none. */
export const watchRecentlyOnline = () => {
  const {tags$, tagsLoadState$} = context.user.tags.selectors;
  const unpaid$ = combineLatest([loadedFilters(), tags$, tagsLoadState$]).pipe(
    filter(
      ([filters, tags, tagsLoadState]) =>
        filters['recently-online'] === true &&
        tagsLoadState === LoadState.Fulfilled &&
        !tags.includes(UserTagType.Subscription),
    ),
  );
  return safeSubscribe(unpaid$, () =>
    context.filters.actions.saveFilters({'recently-online': false}),
  );
};

const isCouple = (option: string) => excludedLookingForOptions.includes(option);
const hasCouples = (options: string[] = []) => options.some(isCouple);
const withoutCouples = <Option extends string>(options: Option[] = []) =>
  options.filter(option => !isCouple(option));

/** White-listing mode offers no couples, so earlier choices of them are taken back, once. */
export const watchWhiteListing = () => {
  const {tags, preferences} = context.user;
  const withCouples$ = combineLatest([
    loadedFilters(),
    preferences.selectors.preferences$,
    tags.selectors.tags$,
  ]).pipe(
    filter(
      ([filters, answers, tagList]) =>
        !isEmpty(filters) &&
        !isEmpty(answers) &&
        isFirstPartComplete(tagList) &&
        (hasCouples(filters['looking-for-for-search']) || hasCouples(answers['looking-for'])),
    ),
    take(1),
    filter(() => getIsWhiteListing()),
  );
  return safeSubscribe(withCouples$, ([filters, answers]) => {
    if (hasCouples(filters['looking-for-for-search'])) {
      context.filters.actions.saveFilters({
        'looking-for': withoutCouples(filters['looking-for']),
        'looking-for-for-search': withoutCouples(filters['looking-for-for-search']),
      });
    }
    if (hasCouples(answers['looking-for'])) {
      preferences.actions.patch({'looking-for': withoutCouples(answers['looking-for'])});
    }
  });
};
