import {useEffect} from 'react';
import type {User} from '@/api/adapters';
import type {ApiError} from '@/api/errors';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';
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

const NOT_FOUND = 404;

const UNKNOWN: Partial<User> & Pick<User, 'id'> = {id: ''};

const isKnown = (id: string) => Boolean(context.users.selectors.users[id]);

/** Gives the error, if asking again may help. */
const fetchUser = async (id: string) => {
  const {actions} = context.users;
  usersRequestedCache.setUserId(id);
  const fetched = finished(done => actions.fetchUser(id, done));
  actions.fetchDistanceToUser(id);
  const error = await fetched.then(
    () => undefined,
    (failure: ApiError) => failure,
  );
  if (!isKnown(id)) {
    usersRequestedCache.removeUserId(id);
  }
  return error?.status === NOT_FOUND ? undefined : error;
};

/**
 * Another member's record, asked for if it is not there, until the server answers. `skip` asks for
 * nothing, `force` also for a record that is there. `isLoading` is about this member alone.
 */
export const useUser = (id: string, skip = false, force = false) => {
  useEffect(() => {
    const isAsked = isKnown(id) || usersRequestedCache.userIds[id];
    if (id && !skip && (force || !isAsked)) {
      let isShown = true;
      untilAnswered(done => fetchUser(id).then(done), {isNeeded: () => isShown && !isKnown(id)});
      return () => {
        isShown = false;
      };
    }
  }, [id, skip, force]);
  return useStore(context.users.store, state => ({
    isLoading: state.loadingIds.includes(id),
    user: state.users[id] ?? UNKNOWN,
  }));
};
