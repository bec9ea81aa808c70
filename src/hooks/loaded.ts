import {useEffect} from 'react';
import {LoadState} from '@/api/enumerations';
import {context} from '@/stores/context';
import {preferencesLoad} from '@/stores/preferences/createUserPreferencesModel';
import {type Load, untilAnswered} from '@/stores/shared/untilAnswered';
import {useObservable} from './useObservable';
import {useSelector} from './useSelector';
import {useStore} from './useStore';

// What is not loaded yet is not empty: an editor that began with nothing would save that nothing
// over what the member has chosen.

/** The start repeats its loads after longer and longer pauses; a screen that waits asks at once. */
const useAskedFor = (isLoaded: boolean, load: Load) => {
  useEffect(() => {
    if (isLoaded) {
      return;
    }
    let isWaiting = true;
    untilAnswered(load, {isNeeded: () => isWaiting});
    return () => {
      isWaiting = false;
    };
  }, [isLoaded, load]);
  return isLoaded;
};

const loadProfile: Load = done => context.user.profile.actions.get(done);
const loadInterests: Load = done => context.user.interests.actions.get(done);
const loadPreferences: Load = done => context.user.preferences.actions.get(done);
/** This load repeats itself, and a second answer would take back what was edited after the first. */
const loadFilters: Load = () => {
  if (context.filters.store.getState().loadState === LoadState.Rejected) {
    context.filters.actions.fetchFilters();
  }
};

export const useIsProfileLoaded = () =>
  useAskedFor(useSelector(context.user.profile.selectors, 'userId') !== undefined, loadProfile);

export const useAreInterestsLoaded = () =>
  useAskedFor(
    useStore(context.user.interests.store, ({interests}) => interests !== null),
    loadInterests,
  );

export const useArePreferencesLoaded = () =>
  useAskedFor(
    useObservable(() => preferencesLoad.state$, [], preferencesLoad.state) === LoadState.Fulfilled,
    loadPreferences,
  );

export const useAreFiltersLoaded = () =>
  useAskedFor(useSelector(context.filters.selectors, 'isLoaded'), loadFilters);
