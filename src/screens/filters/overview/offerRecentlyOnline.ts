/*
 * Answers a tap on the online filter by somebody without a subscription. A stored flag decides
 * between the explaining modal and the purchase screen, and a failure on the way goes to
 * `logFailure`.
 */
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {offerPremium} from '@/screens/premium/offerPremium';
import {PaymentReason} from '@/services/purchases/paymentReasons';

const offer = async () => {
  const stored = Persistence.shared(PersistenceScopes.Online);
  const wasExplained = await stored.loadAsync(PersistenceKeys.OnlineModalDisplayed);
  // The member may have left the filters while the flag was being read; without this check the
  // offer would open over another screen.
  if (NavigationService.getLastRoute() !== AppRoutes.Filters) {
    return;
  }
  if (wasExplained) {
    offerPremium(PaymentReason.Online);
  } else {
    NavigationService.navigate(AppRoutes.UnlockOnlineModal);
    await stored.storeAsync(PersistenceKeys.OnlineModalDisplayed, true);
  }
};

/** The first time a modal explains the filter; from then on the tap leads to the purchase. */
export const offerRecentlyOnline = () => offer().catch(logFailure('Offering the online filter'));
