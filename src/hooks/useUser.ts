import type {User} from '@/api/adapters';
import {context} from '@/stores/context';
import {useEffectOnce} from './useEffectOnce';
import {useStoreState} from './useSelector';

let requested: Record<string, true> = {};

/** Members whose records were asked for since the start or the last sign-out. */
export const usersRequestedCache = {
  get userIds() {
    return requested;
  },
  setUserId: (id: string) => {
    requested = {...requested, [id]: true};
  },
  /** So that the next screen asks again. */
  removeUserId: (id: string) => {
    const {[id]: _removed, ...others} = requested;
    requested = others;
  },
  reset: () => {
    requested = {};
  },
};

const UNKNOWN: Partial<User> & Pick<User, 'id'> = {id: ''};

const fetchUser = (id: string) => {
  const {actions, selectors} = context.users;
  usersRequestedCache.setUserId(id);
  actions.fetchUser(id, report => {
    const isLoading = report && 'isLoading' in report && report.isLoading;
    if (!isLoading && !selectors.users[id]) {
      usersRequestedCache.removeUserId(id);
    }
  });
  actions.fetchDistanceToUser(id);
};

/**
 * Another member's record, asked for once if it is not there. `skip` asks for nothing, `force` also
 * for a record that is there.
 */
export const useUser = (id: string, skip = false, force = false) => {
  const {users, isLoading} = useStoreState(context.users.store);
  const isKnown = Boolean(users[id]);
  useEffectOnce(
    done => {
      const isAsked = isKnown || usersRequestedCache.userIds[id];
      if (!skip && (force || !isAsked)) {
        fetchUser(id);
        done();
      }
    },
    [id, force, isKnown],
  );
  return {isLoading, user: users[id] ?? UNKNOWN};
};
