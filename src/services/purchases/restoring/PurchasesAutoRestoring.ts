import {catchError, distinctUntilChanged, EMPTY, filter, type Subscription, switchMap} from 'rxjs';
import {Config} from '@/core/config/Config';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {PurchasesRestoring} from './PurchasesRestoring';

/** Restores the member's purchases at the start and at each return from the background. */
export class PurchasesAutoRestoring {
  static readonly shared = singleton((userId: string) => new PurchasesAutoRestoring(userId));

  constructor(private readonly userId: string) {}

  start(subscription: Subscription) {
    const restores$ = ApplicationFocus.shared().focusState.pipe(
      filter(focus => focus !== 'unfocused'),
      distinctUntilChanged(),
      filter(focus => focus === 'focused'),
      switchMap(() =>
        PurchasesRestoring.shared(this.userId)
          .restorePayments()
          // The next return tries again.
          .pipe(catchError(() => EMPTY)),
      ),
    );
    const isEnabled$ = Config.shared().purchasesAutoRestoringEnabled;
    subscription.add(safeSubscribe(isEnabled$.pipe(switchMap(isOn => (isOn ? restores$ : EMPTY)))));
  }
}
