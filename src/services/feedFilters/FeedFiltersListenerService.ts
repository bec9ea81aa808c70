import {
  combineLatest,
  defer,
  EMPTY,
  filter,
  map,
  merge,
  type Subscription,
  switchMap,
  take,
  tap,
} from 'rxjs';
import {LoadState, UserTagType} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {
  FeedActiveCardType,
  feedActiveCardType,
  profileCardIndexCache,
  profileCardOffsetCache,
} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {DisplayPlace} from '@/core/theme/displayPlace';
import {feedTopRequest} from '@/core/utilities/tabBarTabPressHandler';
import {context} from '@/stores/context';
import {FeedError} from '@/stores/feed/feedState';
import {seeksOnlyNonBinary} from '@/stores/feed/lookingFor';
import {searchUntilAnswered} from '@/stores/feed/searchUntilAnswered';
import type {FeedSearch} from '@/stores/feed/searchUsers';
import type {SearchFilters} from '@/stores/filters/filtersState';
import {preferencesLoad} from '@/stores/preferences/createUserPreferencesModel';
import {untilAnswered} from '@/stores/shared/untilAnswered';
import {LocationPermissionsService} from '../locationPermissions/LocationPermissionsService';
import {watchRecentlyOnline, watchWhiteListing} from './correctFilters';
import {defaultFilters} from './defaultFilters';
import {isEmpty, isFirstPartComplete, loadedFilters} from './filterStreams';
import {demoGate, filtersToSearchWith, searchGate} from './whenToSearch';

const resetFeedView = () => {
  feedTopRequest.setShouldScrollToTop(true);
  profileCardIndexCache.resetCache(DisplayPlace.Feed);
  profileCardOffsetCache.resetCache(DisplayPlace.Feed);
  feedActiveCardType.setType(FeedActiveCardType.Photo);
};

/**
 * Keeps the feed in step with the member's saved filters. The filter screens only save; the search
 * that follows is started here, and so is the first one.
 */
export class FeedFiltersListenerService {
  static readonly shared = singleton(() => new FeedFiltersListenerService());

  private isFirstRequest = false;
  /** Before the first search of the process has ended, the feed shows nothing to be reset. */
  private isFirstRequestInSession = true;

  start(subscription: Subscription) {
    this.isFirstRequest = true;
    const {fetchFiltersConfig, fetchFilters, fetchSearchParams} = context.filters.actions;
    fetchFiltersConfig();
    fetchFilters();
    fetchSearchParams();

    subscription.add(this.watchMissingFilters());
    subscription.add(this.watchSearches());
    subscription.add(watchRecentlyOnline());
    subscription.add(watchWhiteListing());
  }

  private watchMissingFilters() {
    const missing$ = combineLatest([loadedFilters(), context.user.tags.selectors.tags$]).pipe(
      filter(([filters, tags]) => isEmpty(filters) && isFirstPartComplete(tags)),
      take(1),
      switchMap(() => {
        this.isFirstRequest = true;
        return this.applyDefaultFilters();
      }),
    );
    return safeSubscribe(missing$);
  }

  private applyDefaultFilters() {
    const {filters, user} = context;
    return combineLatest({
      config: filters.selectors.filtersConfig$,
      profile: user.profile.store.rxState(),
      preferences: user.preferences.selectors.preferences$,
      preferencesState: preferencesLoad.state$,
      isLocationEnabled: LocationPermissionsService.shared().locationEnabled$,
    }).pipe(
      // An event may put a place into the profile before that is loaded, with the member's age.
      filter(
        ({config, profile, preferences, preferencesState}) =>
          !!profile.userId &&
          preferencesState === LoadState.Fulfilled &&
          ![config, preferences].some(isEmpty),
      ),
      take(1),
      tap(({profile: {age}, preferences, isLocationEnabled}) => {
        const isSubscriber = user.tags.selectors.tags.includes(UserTagType.Subscription);
        const defaults = defaultFilters({age, preferences, isLocationEnabled, isSubscriber});
        // What the member has saved between two attempts stays.
        untilAnswered(done =>
          filters.actions.saveFilters({...defaults, ...filters.selectors.filters}, done),
        );
      }),
    );
  }

  /** The two gates are never open together. A new search ends the repeats of the one before. */
  private watchSearches() {
    const searches$ = merge(
      filtersToSearchWith(searchGate()).pipe(map(filters => ({filters, isDemo: false}))),
      filtersToSearchWith(demoGate()).pipe(map(filters => ({filters, isDemo: true}))),
    ).pipe(switchMap(({filters, isDemo}) => (isDemo ? this.searchDemo() : this.search(filters))));
    return safeSubscribe(searches$);
  }

  private search(filters: SearchFilters) {
    const lastSearch = context.filters.selectors.searchParams ?? {};
    this.isFirstRequest ||= isEmpty(lastSearch) || lastSearch.isDemo === true;
    return this.reload().pipe(
      filter(
        () => context.feed.selectors.error === FeedError.NoUsers && seeksOnlyNonBinary(filters),
      ),
      switchMap(() =>
        searchUntilAnswered({reload: false, isFirst: false, isNonBinaryWithBinary: true}),
      ),
    );
  }

  private searchDemo() {
    return merge(
      this.reload({isDemo: true, isNonBinaryWithBinary: true}),
      defer(() => {
        context.feed.actions.fetchVirtualLocationUsersCount();
        return EMPTY;
      }),
    );
  }

  private reload(options?: Partial<FeedSearch>) {
    const isFirst = this.isFirstRequest;
    this.isFirstRequest = false;
    return searchUntilAnswered({reload: true, isFirst, ...options}).pipe(
      tap(() => {
        if (!this.isFirstRequest && !this.isFirstRequestInSession) {
          resetFeedView();
        }
        this.isFirstRequestInSession = false;
      }),
    );
  }
}
