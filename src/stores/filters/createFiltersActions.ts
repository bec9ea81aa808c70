import isEqual from 'fast-deep-equal';
import {type ApiError, api, axiosErrorAdapter, LoadState} from '@/api';
import {type Dispatch, Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {resetWithMember} from '@/core/state/memberValues';
import {context} from '../context';
import {fromRequest} from '../shared/fromRequest';
import {type Load, onFailure, untilAnswered} from '../shared/untilAnswered';
import {builtInFiltersConfig} from './builtInFiltersConfig';
import {completeFilters} from './completeFilters';
import type {FiltersChange, FiltersConfig, SearchFilters, SearchParams} from './filtersState';

type ParamsChange = {searchParams: SearchParams};

let lastSave: Promise<unknown> = Promise.resolve();
resetWithMember(() => {
  lastSave = Promise.resolve();
});

/** One at a time, so that server and store take the changes in the order in which they were made. */
const saveInTurn = (change: SearchFilters) => {
  const isSameMember = Flux.shared().followMember();
  const request = lastSave.then(() =>
    isSameMember() ? api.user(api.userId).searchFilters.patch(change) : undefined,
  );
  lastSave = request.catch(ignoreFailure);
  return request;
};

export const createFiltersActions = () => ({
  fetchFiltersConfig: () => (dispatch: Dispatch<FiltersConfig, ApiError>) => {
    api.users.searchFilters.config.get().then(
      ({data}) => dispatch(data ?? {}),
      error => dispatch(builtInFiltersConfig, axiosErrorAdapter(error)),
    );
  },

  /** Completes when it starts and again with the answer. The feed waits for it, so it is repeated. */
  fetchFilters: () => (dispatch: Dispatch<FiltersChange, ApiError>) => {
    const load: Load = done => {
      dispatch.progress({loadState: LoadState.Pending});
      api
        .user(api.userId)
        .searchFilters.get()
        .then(
          ({data}) =>
            dispatch({filters: completeFilters(data ?? {}), loadState: LoadState.Fulfilled}),
          onFailure(error => dispatch({loadState: LoadState.Rejected}, error), done),
        );
    };
    untilAnswered(load, {name: 'filters'});
  },

  /** Repeated like the filters, unless a search has saved newer ones meanwhile. */
  fetchSearchParams: () => (dispatch: Dispatch<ParamsChange | undefined, ApiError>) => {
    const load: Load = done =>
      api
        .user(api.userId)
        .searchParams.get()
        .then(
          ({data}) => dispatch({searchParams: data ?? {}}),
          onFailure(error => dispatch(undefined, error), done),
        );
    const isNeeded = () => context.filters.selectors.searchParams === null;
    untilAnswered(load, {name: 'searchParams', isNeeded});
  },

  saveFilters: (filters: SearchFilters) => fromRequest(saveInTurn(filters), () => ({filters})),

  /** Sends nothing, and completes not at all, when the server has these parameters already. */
  saveSearchParams:
    (searchParams: SearchParams) => (dispatch: Dispatch<ParamsChange | undefined, ApiError>) => {
      const stored = context.filters.selectors.searchParams;
      if (isEqual(searchParams, stored)) {
        return dispatch.end('done');
      }
      const forgotten = Object.fromEntries(Object.keys(stored ?? {}).map(key => [key, null]));
      const request = api.user(api.userId).searchParams.put({...forgotten, ...searchParams});
      fromRequest(request, () => ({searchParams}))(dispatch);
    },

  setTempFilters: (change: SearchFilters) => (dispatch: Dispatch<SearchFilters>) =>
    dispatch(change),
  resetTempFilters: () => (dispatch: Dispatch<void>) => dispatch(),
});
