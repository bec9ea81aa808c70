import {WsEventType} from '@/api/realtime/wsEventType';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {initialBoostProfileState, withBalance, withOutcome} from './boostProfileState';
import {createBoostProfileActions} from './createBoostProfileActions';

export const BoostProfileModel = defineModel({
  name: 'boostProfile',
  state: initialBoostProfileState,
  actions: createBoostProfileActions,
  on: {
    fetchBoostProfileBalance: withBalance,
    activateBoostProfile: withOutcome,
  },
  loads: {fetchBoostProfileBalance: ({balance, change}) => [balance, change]},
  events: {[WsEventType.OwnedTagsChanged]: withBalance},
});

/** Boosts raise the member's profile for a while. */
export const createBoostProfileModel = () => {
  const {store, actions} = Flux.shared().get(BoostProfileModel);
  const selectors = selectorsOf(store, {
    balance: state => state.balance,
    endTime: state => state.endTime,
    error: state => state.error,
  });
  return {store, actions, selectors};
};
