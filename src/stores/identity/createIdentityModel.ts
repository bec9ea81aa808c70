import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {type IdentityState, initialIdentityState} from './identityState';

export const IdentityModel = defineModel({
  name: 'domain-identity.default',
  state: initialIdentityState,
  actions: () => ({}),
  on: {},
});

/** The signed-in account. */
export const createIdentityModel = () => {
  const {store, actions} = Flux.shared().get(IdentityModel);
  const selectors = selectorsOf(store, {
    userId: (state: IdentityState) => state.userId,
  });
  return {store, actions, selectors};
};
