import {type ApiError, api, axiosErrorAdapter} from '@/api';
import type {ServerMember, ServerOwnMember} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';
import type {UserProfile} from './profileState';

type Record = ServerMember & Partial<ServerOwnMember>;
type ProfileChange = Parameters<ReturnType<typeof api.user>['patch']>[0];

export const createProfileActions = (key?: string) => ({
  get: () => (dispatch: Dispatch<Record | undefined, ApiError>) => {
    const id = getUserId(key);
    const request: Promise<{data: Record}> =
      api.userId === id ? api.user(id).private.get() : api.user(id).get();
    request.then(
      ({data}) => dispatch(data),
      error => dispatch(undefined, axiosErrorAdapter(error)),
    );
  },

  patch: (fields: ProfileChange) => (dispatch: Dispatch<UserProfile | undefined, ApiError>) => {
    const change = fields.name ? {...fields, name: fields.name.trim()} : {...fields};
    api
      .user(getUserId(key))
      .patch(change)
      .then(
        () => dispatch(change as UserProfile),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },

  /** For what the server is known to have. */
  actualize: (change: UserProfile) => (dispatch: Dispatch<UserProfile>) => dispatch(change),

  /** Completes only with a failure. */
  updateInitialLocation:
    (location: {latitude: number | string; longitude: number | string}) =>
    (dispatch: Dispatch<undefined, ApiError>) => {
      api
        .user(getUserId(key))
        .location.initial.put(location)
        .catch(error => dispatch(undefined, axiosErrorAdapter(error)));
    },

  reset: () => (dispatch: Dispatch<void>) => dispatch(),
});
