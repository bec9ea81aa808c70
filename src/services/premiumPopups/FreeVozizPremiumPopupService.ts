import {combineLatest, filter, type Subscription, take} from 'rxjs';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import type {ParamsOf} from '@/navigation/types';
import {context} from '@/stores/context';
import {GatedPopupService} from '../popups/GatedPopupService';
import {PopupProvider} from '../popups/PopupProvider';
import {popup} from '../popups/popup';
import {isLetIn$} from '../verification/letIn';
import {type Grant, GrantLedger} from './GrantLedger';

const showFreeVozizPremium = (gift: ParamsOf<'FreeVozizPremium'>) =>
  popup('FreeVozizPremium', gift);

/** "7.00:00:00" is seven days. */
const daysOf = (span: unknown) =>
  typeof span === 'string' ? Math.floor(Number(span.split(':')[0])) || 0 : 0;

const announce = ({premiumDays, voziz}: Grant) => {
  if (premiumDays > 0) {
    PopupProvider.showPopup(showFreeVozizPremium({premiumDays}));
  }
  if (voziz > 0) {
    PopupProvider.showPopup(showFreeVozizPremium({voziz}));
  }
};

/** Tells of premium days and Voziz that were granted while the member was away, or just now. */
export class FreeVozizPremiumPopupService extends GatedPopupService {
  static readonly shared = singleton(() => new FreeVozizPremiumPopupService());

  start(subscription: Subscription) {
    const {actions, selectors} = context.benefits;
    const ledger = new GrantLedger();
    const clearHistory = () => actions.deleteBenefitsHistory(() => ledger.forgetHistory());

    actions.fetchBenefitsHistory();
    const due$ = combineLatest([selectors.benefitsHistory$, isLetIn$, this.canDisplay$]).pipe(
      filter(conditions => conditions.every(Boolean)),
      take(1),
    );
    subscription.add(
      safeSubscribe(due$, ([history]) => {
        const grant = {premiumDays: history?.subscription ?? 0, voziz: history?.voziz ?? 0};
        announce(ledger.newsIn(grant, 'history'));
        if (grant.premiumDays || grant.voziz) {
          clearHistory();
        }
      }),
    );

    // These wait neither for the waiting list nor for a selfie.
    const listener = realtimeEvents.addListener(WsEventType.BenefitsGranted, event => {
      const grant = {premiumDays: daysOf(event.subscription), voziz: event.voziz ?? 0};
      announce(ledger.newsIn(grant, 'event'));
      if (event.subscription || event.voziz) {
        clearHistory();
      }
    });
    subscription.add(() => listener.remove());
  }
}
