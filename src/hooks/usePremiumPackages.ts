import {premiumOptions} from '@/services/purchases/catalogue/premiumOptions';
import {useCurrentPackageId} from './useCurrentPackageId';
import {useStock} from './useStock';

/** The subscriptions of a premium screen (absent while they load, null after a failure) and its choice. */
export const usePremiumPackages = (withCache = false, initialId?: number) => {
  const stock = useStock(withCache);
  const packages = stock && premiumOptions(stock);
  return {packages, ...useCurrentPackageId(packages, initialId)};
};
