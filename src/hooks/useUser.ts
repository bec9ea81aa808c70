import {useEffect} from 'react';
import type {User} from '@/api/adapters';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '@/stores/context';
import {useStore} from './useStore';

let requested: Record<string, true> = {};

/** Members whose records were asked for since the start or the last sign-out. */
export const usersRequestedCache = {
  get userIds() {
    return requested;
  },
  setUserId: (id: string) => {
    requested[id] = true;
  },
  /** So that the next screen asks again. */
  removeUserId: (id: string) => {
    delete requested[id];
  },
  reset: () => {
    requested = {};
  },
};

const UNKNOWN: Partial<User> & Pick<User, 'id'> = {id: ''};

const isKnown = (id: string) => Boolean(context.users.selectors.users[id]);

const fetchUser = async (id: string) => {
  const {actions} = context.users;
  usersRequestedCache.setUserId(id);
  const fetched = finished(done => actions.fetchUser(id, done));
  actions.fetchDistanceToUser(id);
  await fetched.catch(ignoreFailure);
  if (!isKnown(id)) {
    usersRequestedCache.removeUserId(id);
  }
};

/**
 * Another member's record, asked for once if it is not there. `skip` asks for nothing, `force` also
 * for a record that is there. `isLoading` is about this member alone.
 */
export const useUser = (id: string, skip = false, force = false) => {
  useEffect(() => {
    const isAsked = isKnown(id) || usersRequestedCache.userIds[id];
    if (id && !skip && (force || !isAsked)) {
      fetchUser(id);
    }
  }, [id, skip, force]);
  return useStore(context.users.store, state => ({
    isLoading: state.loadingIds.includes(id),
    user: state.users[id] ?? UNKNOWN,
  }));
};
