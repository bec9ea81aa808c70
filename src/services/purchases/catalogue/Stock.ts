import {combineLatest, defer, map, type Observable, startWith, switchMap, tap} from 'rxjs';
import {Config} from '@/core/config/Config';
import {singleton} from '@/core/singleton';
import {ApiStock} from './ApiStock';
import {localizeStock} from './localizeStock';
import type {StockEntry} from './records';
import {hasTrialInvoice} from './stockLists';

const filterTrials = (stock$: Observable<StockEntry[]>) =>
  combineLatest([stock$, Config.shared().displayAvailableTrialSubscriptionEnabled]).pipe(
    map(([stock, areShown = true]) =>
      areShown ? stock : stock.filter(it => !hasTrialInvoice(it)),
    ),
  );

/** What a member can buy, at the store's prices. */
export class Stock {
  static readonly shared = singleton((userId: string) => new Stock(userId));

  private readonly implementation: ApiStock;
  private readonly cachedPackages = new Map<number, StockEntry[]>();

  constructor(userId: string) {
    this.implementation = new ApiStock(userId);
  }

  /**
   * Reads the catalogue, and again after each purchase. `useCache` begins with the last list; a read
   * without it leaves an empty one there, as the prices may have changed.
   */
  packagesInStock(amount?: number, useCache = false): Observable<StockEntry[]> {
    const key = amount || -1;
    const fresh$ = this.implementation.packagesInStock(amount).pipe(
      switchMap(localizeStock),
      filterTrials,
      tap(stock => this.cachedPackages.set(key, useCache ? stock : [])),
    );
    return defer(() => {
      const cached = useCache && this.cachedPackages.get(key);
      return cached ? fresh$.pipe(startWith(cached)) : fresh$;
    });
  }
}
