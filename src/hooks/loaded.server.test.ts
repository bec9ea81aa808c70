import {renderHook, waitFor} from '@testing-library/react-native';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {completed, signIn} from '../../test/member';
import {startStandIn} from '../../test/standIn';
import {
  useAreFiltersLoaded,
  useAreInterestsLoaded,
  useArePreferencesLoaded,
  useIsProfileLoaded,
} from './loaded';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test.each([
  {
    what: 'profile',
    path: '/users/private/*',
    useIsLoaded: useIsProfileLoaded,
    load: () => completed(done => context.user.profile.actions.get(done)),
    change: () => completed(done => context.user.profile.actions.patch({height: 171}, done)),
  },
  {
    what: 'interests',
    path: '/users/*/interests',
    useIsLoaded: useAreInterestsLoaded,
    load: () => completed(done => context.user.interests.actions.get(done)),
    change: () =>
      completed(done => context.user.interests.actions.update({interests: ['yoga-fan']}, done), 2),
  },
  {
    what: 'preferences',
    path: '/orvel/users/*/preferences',
    useIsLoaded: useArePreferencesLoaded,
    load: () => completed(done => context.user.preferences.actions.get(done)),
    change: () => completed(done => context.user.preferences.actions.patch({partner: true}, done)),
  },
  {
    what: 'filters',
    path: '/users/*/search-filters',
    useIsLoaded: useAreFiltersLoaded,
    load: () => completed(context.filters.actions.fetchFilters, 2),
    change: () => completed(done => context.filters.actions.saveFilters({maxDistance: 9}, done)),
  },
])(
  '$what: not loaded until the server has sent it, whatever was changed, and a screen asks for it',
  async ({what, path, useIsLoaded, load, change}) => {
    signIn(standIn.server, standIn.server.control.member({interests: ['night-owl']}));
    context.user.profile.actions.reset();
    context.user.interests.actions.reset();
    context.user.preferences.actions.reset();
    context.filters.actions.reset();
    standIn.server.rule({method: 'GET', path, status: 500, times: 1});
    await load();
    // A list of interests replaces the one that is not known, unless it is refused.
    if (what === 'interests') {
      standIn.server.rule({method: 'PUT', path, status: 500, times: 1});
    }
    await change();

    const {result} = renderHook(() => useIsLoaded());
    expect(result.current).toBe(false);
    await waitFor(() => expect(result.current).toBe(true), {timeout: 1500});
  },
);
