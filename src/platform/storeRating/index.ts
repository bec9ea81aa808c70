import {isAvailableAsync, requestReview} from 'expo-store-review';
import type {StoreRating} from './types';

export const storeRating: StoreRating = {
  async request() {
    if (!(await isAvailableAsync())) {
      throw new Error('The store has no rating dialog on this device');
    }
    await requestReview();
  },
};
