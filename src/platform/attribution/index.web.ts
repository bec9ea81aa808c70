import {noteCall} from '../browserCalls';
import type {Attribution, AttributionListeners} from './types';

const DEVICE_ID = 'attribution.device-id';

let listeners: AttributionListeners | undefined;

/**
 * A page opened with `?deep_link_value=…` plays an attribution link: all its parameters are
 * reported, as the service does.
 */
const reportOwnAddress = () => {
  const data = Object.fromEntries(new URLSearchParams(location.search));
  if (data.deep_link_value) {
    listeners?.onLink({status: 'success', data});
  }
};

export const attribution: Attribution = {
  listen(given) {
    listeners = given;
  },
  async initialize(account) {
    noteCall('attribution', 'initialize', account);
    reportOwnAddress();
  },
  start: () => noteCall('attribution', 'start'),
  logEvent: (name, values) => noteCall('attribution', 'logEvent', name, values),
  setCustomerUserId: id => noteCall('attribution', 'setCustomerUserId', id),
  async deviceId() {
    const id = localStorage.getItem(DEVICE_ID) ?? `browser-${Date.now()}`;
    localStorage.setItem(DEVICE_ID, id);
    return id;
  },
};
