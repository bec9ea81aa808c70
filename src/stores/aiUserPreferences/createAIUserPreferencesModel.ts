import {api} from '@/api';
import type {ServerAiPreferences} from '@/api/records';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {createPreferenceActions, withPreferences} from '../preferences/createPreferenceActions';

export const AIUserPreferencesModel = defineModel({
  name: 'ai-user-preferences',
  isPerMember: true,
  state: (): ServerAiPreferences => ({}),
  actions: createPreferenceActions<ServerAiPreferences>(id => api.user(id).ai.preferences),
  on: {get: withPreferences, patch: withPreferences},
  loads: {get: state => state},
});

/** What the AI companion knows of the member. */
export const createAIUserPreferencesModel = () => {
  const {store, actions} = Flux.shared().get(AIUserPreferencesModel);
  return {store, actions, selectors: selectorsOf(store, {preferences: state => state})};
};
