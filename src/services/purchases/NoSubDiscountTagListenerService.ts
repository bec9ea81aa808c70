/*
 * Lets the cached premium packages be used only while the member's tags lack
 * NoSubscriptionDiscount.
 */
import {distinctUntilChanged, filter, map, type Subscription} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {premiumPackagesCache} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';

/** A member without the discount has other prices, so a cached catalogue must not show first. */
export class NoSubDiscountTagListenerService {
  static readonly shared = singleton(() => new NoSubDiscountTagListenerService());

  start(subscription: Subscription) {
    // An empty tag list decides nothing: the cache keeps its setting until there are tags.
    // Repeated results are dropped.
    const canUse$ = context.user.tags.selectors.tags$.pipe(
      filter(tags => tags.length > 0),
      map(tags => !tags.includes(UserTagType.NoSubscriptionDiscount)),
      distinctUntilChanged(),
    );
    subscription.add(safeSubscribe(canUse$, canUse => premiumPackagesCache.setCanUse(canUse)));
  }

  /**
   * Bars the cache at once; ending the subscription is left to the caller of start.
   */
  stop() {
    premiumPackagesCache.setCanUse(false);
  }
}
