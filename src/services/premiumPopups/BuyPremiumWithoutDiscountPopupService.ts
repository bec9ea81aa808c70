import {map, type Subscription, switchMap} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {GatedPopupService} from '../popups/GatedPopupService';
import {isOnFeed$} from '../popups/isOnFeed';
import {PopupProvider} from '../popups/PopupProvider';
import {popup} from '../popups/popup';
import {whenAll} from '../popups/whenAll';
import {isLetIn$} from '../verification/letIn';

const SHOWN = PersistenceKeys.BuyPremiumFullDisplayed;

const offersOfMember = () =>
  Persistence.shared(PersistenceScopes.Offers, context.identity.selectors.userId);

const showBuyPremium = popup('BuyPremium');

const isFullPriceDue = (tags: readonly string[]) =>
  tags.includes(UserTagType.OnboardingComplete) &&
  tags.includes(UserTagType.NoSubscriptionDiscount) &&
  !tags.includes(UserTagType.Subscription);

/** Shows premium at its full price over the feed, once for each member on this device. */
export class BuyPremiumWithoutDiscountPopupService extends GatedPopupService {
  static readonly shared = singleton(() => new BuyPremiumWithoutDiscountPopupService());

  start(subscription: Subscription) {
    const wasShown$ = whenAll([
      isOnFeed$,
      context.user.tags.selectors.tags$.pipe(map(isFullPriceDue)),
      isLetIn$,
      this.canDisplay$,
    ]).pipe(switchMap(() => offersOfMember().load(SHOWN)));
    subscription.add(safeSubscribe(wasShown$, wasShown => wasShown || this.show()));
  }

  private show() {
    PopupProvider.showPopup(showBuyPremium);
    offersOfMember()
      .storeAsync(SHOWN, true)
      .catch(logFailure('Storing that the full price was shown'));
  }
}
