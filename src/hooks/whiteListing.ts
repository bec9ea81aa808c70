import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {isAndroid} from '@/platform/device';
import {context} from '@/stores/context';

const DISABLED = 'white.listing.disabled';

/** Whether a member with this advertising tag sees the tamer pictures and texts. */
export const isWhiteListing = (
  {whiteListingEnabledAndroid, whiteListingEnabledIOS} = context.config.store.getState(),
  advertisingTag = context.user.tags.selectors.advertisingTag,
) => {
  const isEnabled = isAndroid ? whiteListingEnabledAndroid : whiteListingEnabledIOS;
  const tag =
    advertisingTag ??
    initialPersistence.read(PersistenceScopes.Advertising, PersistenceKeys.AdvertisingTag);
  return Boolean(isEnabled) && tag !== DISABLED;
};

export const getIsWhiteListing = () => isWhiteListing();
