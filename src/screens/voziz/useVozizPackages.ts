import {useCurrentPackageId} from '@/hooks/useCurrentPackageId';
import {useStock} from '@/hooks/useStock';
import {vozizOptions} from './vozizOptions';

/** `packages` is absent while the catalogue loads, and null when it has failed. */
export const useVozizPackages = () => {
  const stock = useStock(true);
  const packages = stock && vozizOptions(stock);
  return {packages, ...useCurrentPackageId(packages)};
};
