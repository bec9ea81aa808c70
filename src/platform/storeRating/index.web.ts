import {noteCall} from '../browserCalls';
import type {StoreRating} from './types';

/** Like a phone most of the time, a browser takes the request and shows nothing. */
export const storeRating: StoreRating = {
  async request() {
    noteCall('storeRating', 'request');
  },
};
