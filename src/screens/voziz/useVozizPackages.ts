import {useProductChoice} from '@/hooks/useProductChoice';
import {useStock} from '@/hooks/useStock';
import {vozizOptions} from './vozizOptions';

/** The packages are absent while the catalogue loads, and null when it has failed. */
export const useVozizPackages = () => {
  const stock = useStock(true);
  const packages = stock && vozizOptions(stock);
  return {packages, ...useProductChoice(packages)};
};
