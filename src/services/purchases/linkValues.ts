import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {UserAdvertisingUpdaterService} from '../userAdvertising/UserAdvertisingUpdaterService';
import {UserPromoCodeApplyerService} from './UserPromoCodeApplyerService';

// What a link brings is kept on the device: it often comes before anybody is signed in.

/** The campaign that brings the member. */
export const saveAdvertisingValueToPersistence = (value: string) => {
  Persistence.shared(PersistenceScopes.Advertising)
    .storeAsync(PersistenceKeys.AdvertisingTag, value)
    .catch(logFailure("Storing a link's value"));
  UserAdvertisingUpdaterService.shared().setAdvertisingValueSaved(value);
};

export const savePromoCodeValueToPersistence = async (value: string) => {
  await Persistence.shared(PersistenceScopes.PromoCodes)
    .storeAsync(PersistenceKeys.PromoCode, value)
    .catch(logFailure("Storing a link's value"));
  UserPromoCodeApplyerService.shared().setPromoCodeSaved(true);
};
