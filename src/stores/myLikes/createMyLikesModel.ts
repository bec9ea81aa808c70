import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {createMyLikesActions} from './createMyLikesActions';
import {
  initialMyLikesState,
  type MyLikesState,
  noRefusal,
  withHiddenUser,
  withLikeOutcome,
} from './myLikesState';

/** The device keeps the state of one member: of whoever changed it last. */
const storedState = () =>
  initialPersistence.read(PersistenceScopes.MyLikes, PersistenceKeys.MyLikesState)?.[getUserId()];

const storeOnDevice = (state: MyLikesState) =>
  Persistence.shared(PersistenceScopes.MyLikes)
    .storeAsync(PersistenceKeys.MyLikesState, {[getUserId()]: state})
    .catch(logFailure('Storing the own likes'));

export const MyLikesModel = defineModel({
  name: 'myLikes',
  state: initialMyLikesState,
  actions: createMyLikesActions,
  on: {
    likeUser: withLikeOutcome,
    checkIfUserLiked: withLikeOutcome,
    addLikedUser: withLikeOutcome,
    hideUser: withHiddenUser,
    fetchMyLikes: (state, list) => list ?? state,
    fetchDelayedLikes: (_state, delayedLikes) => ({delayedLikes}),
    addLikeAfterPurchase: ({likesAfterPurchase}) => ({likesAfterPurchase: likesAfterPurchase + 1}),
    resetErrorReason: () => noRefusal,
    // A refusal of an earlier run must not open an offer at the start.
    updateStateWithPersistence: () => ({...storedState(), ...noRefusal}),
  },
  loads: {fetchMyLikes: state => state.myLikesIds},
  onCreated: ({store, actions}) => {
    // Whoever is liked now shall not be blocked for a like that was hidden before.
    actions.likeUser.handlers.push(outcome => {
      if (outcome && 'like' in outcome) {
        context.likes.actions.restoreLastDeletedLike(outcome.userId);
      }
    });
    const save = () => storeOnDevice(store.getState());
    for (const {handlers} of [
      actions.likeUser,
      actions.checkIfUserLiked,
      actions.addLikedUser,
      actions.hideUser,
      actions.fetchMyLikes,
      actions.fetchDelayedLikes,
      actions.addLikeAfterPurchase,
      actions.resetErrorReason,
      actions.storeState,
    ]) {
      handlers.push(save);
    }
  },
});

/** Whom the member has liked and hidden. */
export const createMyLikesModel = () => {
  const {store, actions} = Flux.shared().get(MyLikesModel);
  const selectors = selectorsOf(store, {
    myLikes: byValue(state => state.myLikes),
    myLikesIds: state => state.myLikesIds,
    delayedLikes: byValue(state => state.delayedLikes),
    likesAfterPurchase: state => state.likesAfterPurchase,
    errorReason: state => state.errorReason,
  });
  return {store, actions, selectors};
};
