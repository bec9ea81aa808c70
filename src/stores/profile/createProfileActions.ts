import {type ApiError, api, axiosErrorAdapter} from '@/api';
import type {ServerMember, ServerOwnMember} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';
import type {UserProfile} from './profileState';

type Record = ServerMember & Partial<ServerOwnMember>;
type ProfileChange = Parameters<ReturnType<typeof api.user>['patch']>[0];

export const createProfileActions = (key?: string) => ({
  get: () => {
    const id = getUserId(key);
    const user = api.user(id);
    const request: Promise<{data: Record}> = api.userId === id ? user.private.get() : user.get();
    return fromRequest(request, ({data}) => data);
  },

  patch: (fields: ProfileChange) => {
    const change = fields.name ? {...fields, name: fields.name.trim()} : {...fields};
    return fromRequest(api.user(getUserId(key)).patch(change), () => change as UserProfile);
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
        .then(
          () => dispatch.end('done'),
          error => dispatch(undefined, axiosErrorAdapter(error)),
        );
    },
});
