import {useState} from 'react';
import {catchError, filter, of, switchMap} from 'rxjs';
import {Stock} from '@/services/purchases/catalogue/Stock';
import {context} from '@/stores/context';
import {useObservable} from './useObservable';

/**
 * What the member can buy: absent while it loads, null after a failure. It is asked for once for
 * each screen that opens, with the `withCache` of that moment.
 */
export const useStock = (withCache = false) => {
  const [isCacheUsed] = useState(withCache);
  return useObservable(
    () =>
      context.identity.selectors.userId$.pipe(
        filter(Boolean),
        switchMap(id => Stock.shared(id).packagesInStock(undefined, isCacheUsed)),
        catchError(() => of(null)),
      ),
    [isCacheUsed],
  );
};
