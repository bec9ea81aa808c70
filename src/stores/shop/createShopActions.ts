import {type ApiError, api, axiosErrorAdapter} from '@/api';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';

export const createShopActions = () => ({
  fetchVozizBalance: () => (dispatch: Dispatch<{balance?: number} | undefined, ApiError>) => {
    api.credits
      .accounts(getUserId())
      .balance.get()
      .then(
        ({data}) => dispatch(data),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },
  reset: () => (dispatch: Dispatch<void>) => dispatch(),
});
