import {ApiDictType, api, LoadState} from '@/api';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {type Load, onFailure, untilAnswered} from '../shared/untilAnswered';
import type {ConstantName, ConstantsState} from './constantsState';
import {defaultInterestsDict} from './defaultInterestsDict';

type Change = Dispatch<Partial<ConstantsState> | undefined>;

/**
 * Each is asked for until it has been loaded once. Completes when a request starts and again with
 * its answer, never with an error. An answer without the value keeps what is there.
 */
const load =
  <Name extends ConstantName>(
    name: Name,
    request: () => Promise<ConstantsState[Name] | undefined>,
    fallback?: ConstantsState[Name],
    state: ConstantsState = context.constants.store.getState(),
  ) =>
  (dispatch: Change) => {
    const loadState = `${name}LoadState` as const;
    if (state[loadState] === LoadState.Fulfilled) {
      dispatch(undefined);
      return;
    }
    const fallBack = (error: unknown) => {
      // What an earlier start has stored is better than what the application brings along.
      const isMissing = Object.keys(context.constants.store.getState()[name]).length === 0;
      dispatch.failure(
        {...(isMissing && fallback && {[name]: fallback}), [loadState]: LoadState.Rejected},
        error,
      );
    };
    const ask: Load = done => {
      dispatch.progress({[loadState]: LoadState.Pending});
      request().then(
        value => dispatch({...(value && {[name]: value}), [loadState]: LoadState.Fulfilled}),
        onFailure(fallBack, done),
      );
    };
    untilAnswered(ask, {name});
  };

export const createConstantsActions = () => ({
  fetchStopWords: (state?: ConstantsState) =>
    load(
      'stopWords',
      () => api.users.moderation.stopwords.get().then(({data}) => data?.stopwords),
      undefined,
      state,
    ),
  fetchDialogStopWords: () =>
    load('dialogStopWords', () =>
      api.dialogs.safeModeConfig.get().then(({data}) => data?.stopWords),
    ),
  fetchCountriesDict: () =>
    load('countriesDict', () =>
      api
        .dict(ApiDictType.Countries)
        .get()
        .then(({data}) => data || {}),
    ),
  fetchInterestsDict: () =>
    load(
      'interestsDict',
      () =>
        api
          .dict(ApiDictType.Interests)
          .get()
          .then(({data}) => data || {}),
      defaultInterestsDict,
    ),
});
