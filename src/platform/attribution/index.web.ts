import {noteCall} from '../browserCalls';
import type {Attribution, AttributionListeners, LinkReport} from './types';

const DEVICE_ID = 'attribution.device-id';

let listeners: AttributionListeners | undefined;

const browser = globalThis as {orvelReportLink?: (report: LinkReport) => void};

/**
 * A page opened with `?deep_link_value=…` plays an attribution link: all its parameters are
 * reported, as the service does. `window.orvelReportLink(report)` tells of one while it runs.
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
    browser.orvelReportLink = given.onLink;
  },
  async initialize(account) {
    noteCall('attribution', 'initialize', account);
    reportOwnAddress();
  },
  start: () => noteCall('attribution', 'start'),
  logEvent: (name, values) => noteCall('attribution', 'logEvent', name, values),
  setCustomerUserId: id => noteCall('attribution', 'setCustomerUserId', id),
  /** A page of the application itself, opened with the link's parameters. */
  async inviteLink({parameters}) {
    noteCall('attribution', 'inviteLink', parameters);
    const address = new URL(location.origin);
    for (const [name, value] of Object.entries(parameters)) {
      address.searchParams.set(name, String(value));
    }
    return address.href;
  },
  async deviceId() {
    const id = localStorage.getItem(DEVICE_ID) ?? `browser-${Date.now()}`;
    localStorage.setItem(DEVICE_ID, id);
    return id;
  },
};
