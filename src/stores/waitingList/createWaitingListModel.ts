/*
 * Keeps how far a member on the waiting list has come and how often they were declined. Step and
 * flag are written to the device whenever their actions run, and the initial state reads them from
 * there. A pushed change of the waiting-list tag drives the same actions, so a decision clears the
 * stored step too.
 */
import {type ApiError, api, axiosErrorAdapter, WaitListTag} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {type Dispatch, defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {
  type KeyIn,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
  type Storable,
} from '@/core/persistence';
import {getUserId} from '../identity/getUserId';
import {initialWaitingListState} from './waitingListState';

type Count = {count: number | null | undefined};

const createWaitingListActions = () => ({
  /** A count that cannot be had is 0: a member who may never have been declined. */
  fetchWaitListDeclinedCount: () => (dispatch: Dispatch<Count, ApiError>) => {
    // On failure the dispatch carries both a count of 0 for the state and the error for whoever
    // awaits the action.
    api
      .moderation(getUserId())
      .waitList.declined.count.get()
      .then(
        ({data}) => dispatch({count: data?.count}),
        error => dispatch({count: 0}, axiosErrorAdapter(error)),
      );
  },
  setWaitListDeclinedCount: (count: number | null) => (dispatch: Dispatch<Count>) =>
    dispatch({count}),
  setStep: (step: string | null) => (dispatch: Dispatch<string | null>) => dispatch(step),
  setNewInfoUploaded: (isUploaded: boolean) => (dispatch: Dispatch<boolean>) =>
    dispatch(isUploaded),
});

type Scope = 'waiting-list';

/**
 * Nobody waits for the write: the state has its new value even when storing fails, and the failure
 * is only logged.
 */
const keep = <Key extends KeyIn<Scope>>(key: Key, value: Storable<Scope, Key>) =>
  Persistence.shared(PersistenceScopes.WaitingList)
    .storeAsync(key, value)
    .catch(logFailure('Storing the waiting-list step'));

export const WaitingListModel = defineModel({
  name: 'waitingList',
  state: initialWaitingListState,
  actions: createWaitingListActions,
  on: {
    fetchWaitListDeclinedCount: (_state, {count}) => ({declinedCount: count}),
    setWaitListDeclinedCount: (_state, {count}) => ({declinedCount: count}),
    setStep: (_state, step) => ({step}),
    setNewInfoUploaded: (_state, newInfoUploaded) => ({newInfoUploaded}),
    // Step and flag stay: at a start nobody is signed in yet, and the reset runs then too.
    reset: () => ({declinedCount: null}),
  },
  loads: {fetchWaitListDeclinedCount: state => state.declinedCount},
  onCreated: ({store, actions}) => {
    store.bindAction(actions.setStep, step => keep(PersistenceKeys.WaitingListStep, step));
    store.bindAction(actions.setNewInfoUploaded, isUploaded =>
      keep(PersistenceKeys.WaitingListNewInfoUploaded, isUploaded),
    );
    // The listener is added once, when the model is created, and acts through the actions, so
    // `setStep(null)` also passes the binding above and overwrites the stored step.
    realtimeEvents.addListener(WsEventType.UserWaitListTagReplaced, ({tags}) => {
      // Only the first tag counts. With an empty or absent list it is undefined, and neither
      // condition below holds.
      const [tag] = tags ?? [];
      if (tag === WaitListTag.Declined || tag === WaitListTag.Approved) {
        actions.setStep(null);
      }
      // A refusal raises the number on the server, so it is read again; an approval leaves it as
      // it is.
      if (tag === WaitListTag.Declined) {
        actions.fetchWaitListDeclinedCount();
      }
    });
  },
});

/** What a member on the waiting list has done so far; the state of the review itself is a tag. */
export const createWaitingListModel = () => {
  const {store, actions} = Flux.shared().get(WaitingListModel);
  const selectors = selectorsOf(store, {
    step: state => state.step,
    newInfoUploaded: state => state.newInfoUploaded,
    declinedCount: state => state.declinedCount,
  });
  return {store, actions, selectors};
};
