import {type ApiError, api, axiosErrorAdapter, WinkType} from '@/api';
import {userAdapter} from '@/api/adapters';
import type {Dispatch} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '../context';
import {fromRequest} from '../shared/fromRequest';
import type {FetchedUser} from './usersState';

/** Nobody waits for it: a view is told once, whether or not the server hears of it. */
const tell = (type: WinkType, user: string) =>
  api.user(api.userId).actions(type).post({user}).catch(ignoreFailure);

export const createUsersActions = () => ({
  /** Completes with {isLoading: true}, then with {isLoading: false} or the error. */
  fetchUser: (id: string) => (dispatch: Dispatch<FetchedUser, {isLoading: boolean} | ApiError>) => {
    dispatch.progress({askedId: id, isLoading: true}, {isLoading: true});
    api
      .user(id)
      .get()
      .then(
        ({data}) =>
          dispatch.success(
            {askedId: id, user: data ? userAdapter(data) : undefined, isLoading: false},
            {isLoading: false},
          ),
        error => dispatch({askedId: id, isLoading: false}, axiosErrorAdapter(error)),
      );
  },

  fetchDistanceToUser: (userId: string) =>
    fromRequest(api.user(userId).distance.get(), ({data}) => ({userId, distance: data?.distance})),

  addAsPartner: (id: string) => (dispatch: Dispatch<string>) => dispatch(id),

  /** The member looks into a profile. */
  examine: (id: string) => (dispatch: Dispatch<string>) => {
    if (!context.users.selectors.examinedUserIds[id] && id !== api.userId) {
      dispatch(id);
      tell(WinkType.ExamineUser, id);
    } else {
      dispatch.end('done');
    }
  },

  /** A card of the feed has become visible. */
  searchExamine: (id: string) => (dispatch: Dispatch<string>) => {
    if (!context.users.selectors.searchExaminedUserIds[id]) {
      dispatch(id);
      tell(WinkType.SearchExamineUser, id);
    } else {
      dispatch.end('done');
    }
  },
});
