/*
 * Waits for a user id and a stored promo code, then sends the code to the server through the
 * benefits store. The code may already be stored at sign-in or be saved later, which
 * setPromoCodeSaved reports. The answer decides whether the stored code is removed or kept.
 */
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  filter,
  first,
  type Subscription,
  switchMap,
} from 'rxjs';
import {isFinalRefusal} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {context} from '@/stores/context';

/**
 * Applies the promo code of a link once a member is signed in. A code that did not reach the server
 * stays for the next start.
 */
export class UserPromoCodeApplyerService {
  static readonly shared = singleton(() => new UserPromoCodeApplyerService());

  private readonly saved = new BehaviorSubject(false);
  readonly promoCodeSaved$ = this.saved.pipe(distinctUntilChanged());

  private readonly stored = Persistence.shared(PersistenceScopes.PromoCodes);

  setPromoCodeSaved(isSaved: boolean) {
    this.saved.next(isSaved);
  }

  start(subscription: Subscription) {
    const storedCode = () => this.stored.load(PersistenceKeys.PromoCode);
    // Storage is read twice: the first value may date from before the code was saved, so once the
    // flag lets the wait end, the code is loaded anew. first ends the wait, so later flag changes
    // do not send the code again for that sign-in.
    const code$ = context.identity.selectors.userId$.pipe(
      filter(Boolean),
      switchMap(() =>
        combineLatest([storedCode(), this.promoCodeSaved$]).pipe(
          first(([code, isSaved]) => Boolean(code) || isSaved),
          switchMap(storedCode),
        ),
      ),
      unwrap(),
    );
    subscription.add(
      safeSubscribe(code$, code =>
        context.benefits.actions.applyPromoCode(code, error => {
          // A final refusal removes the code just as success does; any other error keeps it.
          if (error && !isFinalRefusal(error)) {
            showSomethingWentWrongAlert();
            return;
          }
          this.stored
            .removeAsync(PersistenceKeys.PromoCode)
            .catch(logFailure('Removing the promo code'));
        }),
      ),
    );
  }
}
