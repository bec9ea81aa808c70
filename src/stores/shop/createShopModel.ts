/*
 * Keeps the balance in one store that is fed from two sides, the answer to a request and the
 * CoinsChanged event. Both go through the same reducer, so whichever comes last counts.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {createShopActions} from './createShopActions';
import {initialShopState, withBalance} from './shopState';

export const ShopModel = defineModel({
  name: 'shop',
  state: initialShopState,
  actions: createShopActions,
  on: {
    fetchVozizBalance: withBalance,
  },
  loads: {fetchVozizBalance: state => state},
  events: {[WsEventType.CoinsChanged]: withBalance},
});

/** The member's balance of Voziz, the in-app currency. */
export const createShopModel = () => {
  const {store, actions} = Flux.shared().get(ShopModel);
  return {
    store,
    actions,
    selectors: selectorsOf(store, {vozizBalance: state => state.vozizBalance}),
  };
};
