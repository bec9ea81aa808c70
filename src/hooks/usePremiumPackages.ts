import {premiumOptions} from '@/services/purchases/catalogue/premiumOptions';
import {useStock} from './useStock';

/** The subscriptions of a premium screen: absent while they load, null after a failure. */
export const usePremiumPackages = (withCache = false) => {
  const stock = useStock(withCache);
  return {packages: stock && premiumOptions(stock)};
};
