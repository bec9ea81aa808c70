import {api} from '@/api';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';

export const createShopActions = () => ({
  fetchVozizBalance: () =>
    fromRequest(api.credits.accounts(getUserId()).balance.get(), ({data}) => data),
  reset: () => (dispatch: Dispatch<void>) => dispatch(),
});
