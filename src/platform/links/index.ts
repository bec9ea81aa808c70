import {Linking} from 'react-native';
import {logFailure} from '@/core/guard';
import {wasRestarted} from '../restart';
import type {Links} from './types';

/** iOS may tell the address that started the application a second time, as one just opened. */
const REPEAT_TIME = 2000;

export const links: Links = {
  onOpened(listener) {
    const start = Date.now();
    let first: string | undefined;
    const tell = (address: string | null) => {
      const isRepeated = address === first && Date.now() - start < REPEAT_TIME;
      if (address && !isRepeated) {
        first ??= address;
        listener(address);
      }
    };
    Linking.addEventListener('url', ({url}) => tell(url));
    // The system keeps the address over a restart, but it has done its work.
    Promise.all([Linking.getInitialURL(), wasRestarted()]).then(
      ([address, isOld]) => tell(isOld ? null : address),
      logFailure('Reading the launch link'),
    );
  },
  open: address => Linking.openURL(address),
};
