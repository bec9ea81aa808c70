/*
 * Asks for the balance of the member signed in when the action is called.
 */
import {api} from '@/api';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';

export const createShopActions = () => ({
  fetchVozizBalance: () =>
    fromRequest(api.credits.accounts(getUserId()).balance.get(), ({data}) => data),
});
