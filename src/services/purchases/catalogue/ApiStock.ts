import isEqual from 'fast-deep-equal';
import {
  combineLatest,
  distinctUntilChanged,
  map,
  of,
  startWith,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import {api} from '@/api';
import {Config} from '@/core/config/Config';
import {context} from '@/stores/context';
import {answerOf} from '../answerOf';
import {PaymentAccount} from '../PaymentAccount';
import {shopName} from '../shop';
import {filterAcceptablePackages, selectAdditional} from './amountSelection';
import {stockOfCatalogue} from './stockOfCatalogue';

/** The tax where the member is now, and anew when the table changes. */
const taxes = () => {
  const {country = ''} = context.user.profile.selectors.location;
  return Config.shared().countryTaxes.pipe(map(table => table?.[country]));
};

/** A member's catalogue as the server has it. */
export class ApiStock {
  private readonly account: PaymentAccount;

  constructor(private readonly userId: string) {
    this.account = new PaymentAccount(userId);
  }

  /** With an amount, only what gives the member so many Voziz. */
  packagesInStock(amount?: number) {
    if (!amount) {
      return this.packagesWithTags();
    }
    return this.packagesWithTags().pipe(
      switchMap(usual => {
        const acceptable = filterAcceptablePackages(usual, amount);
        return acceptable.length > 0
          ? of(acceptable)
          : this.packagesWithTags('additional').pipe(
              withLatestFrom(Config.shared().forcedPaymentMethod),
              map(([additional, method]) => selectAdditional({usual, additional}, amount, method)),
            );
      }),
    );
  }

  /** Read for each subscriber, and again after each purchase, which may change what is offered. */
  private packagesWithTags(tag?: string) {
    const {userId} = this;
    const read = () => {
      const terms$ = combineLatest({
        tax: taxes(),
        hiddenMethods: Config.shared().hiddenPaymentMethods,
      }).pipe(distinctUntilChanged((a, b) => isEqual(a, b)));
      const items = answerOf(userId, () => api.credits.mall.credits(userId).get(shopName));
      return combineLatest([items, terms$]);
    };
    return this.account.purchasedByUser.pipe(
      startWith(undefined),
      switchMap(read),
      map(([items = [], terms]) => stockOfCatalogue(items, {...terms, tag})),
    );
  }
}
