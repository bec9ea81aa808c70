import {useState} from 'react';
import {premiumOptions} from '@/services/purchases/catalogue/premiumOptions';
import {useStock} from './useStock';

/** The second shortest. */
const INITIAL_PACKAGE_ID = 1;

/** The subscriptions of a premium screen (absent while they load, null after a failure) and its choice. */
export const usePremiumPackages = (withCache = false) => {
  const stock = useStock(withCache);
  const [currentPackageId, setCurrentPackageId] = useState(INITIAL_PACKAGE_ID);
  return {packages: stock && premiumOptions(stock), currentPackageId, setCurrentPackageId};
};
