/*
 * Joins the state of other members, its reducers and its actions into one model and hands it out
 * with selectors. Loaded members, distances and partners are merged by the functions of the state
 * module, while the two records of seen members are extended here. Seen feed cards are also stored
 * on the device, from where the initial state reads them back; visited profiles are not.
 */
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createUsersActions} from './createUsersActions';
import {initialUsersState, withDistance, withPartner, withUser} from './usersState';

export const UsersModel = defineModel({
  name: 'users',
  state: initialUsersState,
  actions: createUsersActions,
  on: {
    fetchUser: withUser,
    fetchDistanceToUser: withDistance,
    addAsPartner: withPartner,
    examine: (state, id) => ({examinedUserIds: {...state.examinedUserIds, [id]: true}}),
    searchExamine: (state, id) => ({
      searchExaminedUserIds: {...state.searchExaminedUserIds, [id]: true},
    }),
  },
  onCreated: ({store, actions}) =>
    store.bindAction(actions.searchExamine, () => {
      // The whole record is written each time, since the next start takes the stored value as
      // complete. A failed write is only logged.
      Persistence.shared(PersistenceScopes.Users)
        .storeAsync(PersistenceKeys.SearchExaminedUsers, store.getState().searchExaminedUserIds)
        .catch(logFailure('Storing the seen cards'));
    }),
});

/** Other members that were loaded one by one, and whose profiles the member has seen. */
export const createUsersModel = () => {
  const {store, actions} = Flux.shared().get(UsersModel);
  const selectors = selectorsOf(store, {
    users: byValue(state => state.users),
    userIds: state => state.userIds,
    partnerIds: state => state.partnerIds,
    examinedUserIds: state => state.examinedUserIds,
    searchExaminedUserIds: state => state.searchExaminedUserIds,
    userMediaSources: state => state.userMediaSources,
  });
  return {store, actions, selectors};
};
