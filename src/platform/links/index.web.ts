import {noteCall} from '../browserCalls';
import {wasRestarted} from '../restart';
import type {Links} from './types';

const browser = globalThis as {orvelOpenLink?: (address: string) => void};

/** A page may be opened with `?link=orvel:///likes`, since a browser knows no such addresses. */
const startAddress = () => new URLSearchParams(location.search).get('link') ?? location.href;

/**
 * `window.orvelOpenLink(address)` opens a link in the running application. What leads out of it is
 * only noted: a phone would leave the page alone, too.
 */
export const links: Links = {
  onOpened(listener) {
    browser.orvelOpenLink = listener;
    const address = startAddress();
    wasRestarted().then(isOld => isOld || listener(address));
  },
  async open(address) {
    noteCall('links', 'open', address);
    if (address.startsWith('http')) {
      window.open(address, '_blank', 'noopener');
    }
  },
};
