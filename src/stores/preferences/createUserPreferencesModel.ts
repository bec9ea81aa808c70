import isEqual from 'fast-deep-equal';
import {api, LoadState} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerPreferences} from '@/api/records';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {valueHolder} from '@/core/state/valueHolder';
import {createPreferenceActions, withPreferences} from './createPreferenceActions';

/** A change of this device that crosses one of another is then in the store already. */
const MERGE_DELAY = 500;

export const UserPreferencesModel = defineModel({
  name: 'user-preferences',
  isPerMember: true,
  state: (): ServerPreferences => ({}),
  actions: createPreferenceActions<ServerPreferences>(id => api.user(id).preferences.orvel),
  on: {get: withPreferences, patch: withPreferences},
  loads: {get: state => state},
});

/** The entries of `next` that differ. */
export const changedPreferences = (
  state: ServerPreferences,
  next: ServerPreferences | undefined,
): ServerPreferences =>
  Object.fromEntries(
    Object.entries(next ?? {}).filter(
      ([key, value]) => !isEqual(value, state[key as keyof ServerPreferences]),
    ),
  );

/**
 * How the first load of the own preferences stands: the record may be empty when it is loaded, and
 * hold a change when it is not.
 */
export const preferencesLoad = valueHolder<'state', LoadState>('state', LoadState.Initial);

/** What the member is and looks for; an empty record until it has been loaded. */
export const createUserPreferencesModel = () => {
  const {store, actions} = Flux.shared().get(UserPreferencesModel);
  actions.get.handlers.push(loaded => {
    if (preferencesLoad.state !== LoadState.Fulfilled) {
      preferencesLoad.setState(loaded ? LoadState.Fulfilled : LoadState.Rejected);
    }
  });
  actions.reset.handlers.push(() => preferencesLoad.setState(LoadState.Initial));
  realtimeEvents.addListener(WsEventType.UserPreferencesUpdated, ({'new-value': next}) => {
    const isSameMember = Flux.shared().followMember();
    setTimeout(() => {
      const change = changedPreferences(store.getState(), next);
      if (isSameMember() && Object.keys(change).length > 0) {
        store.setState(change);
      }
    }, MERGE_DELAY);
  });
  return {store, actions, selectors: selectorsOf(store, {preferences: state => state})};
};
