import {useState} from 'react';
import {useStock} from '@/hooks/useStock';
import {vozizOptions} from './vozizOptions';

const INITIAL_PACKAGE_ID = 1;

/** `packages` is absent while the catalogue loads, and null when it has failed. */
export const useVozizPackages = () => {
  const stock = useStock(true);
  const [currentPackageId, setCurrentPackageId] = useState(INITIAL_PACKAGE_ID);
  return {packages: stock && vozizOptions(stock), currentPackageId, setCurrentPackageId};
};
