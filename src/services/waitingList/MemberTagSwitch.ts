import {UserTagType} from '@/api/enumerations';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {context} from '@/stores/context';

type Done = () => void;

const has = (tag: UserTagType) => context.user.tags.selectors.tags.includes(tag);

/** The two tags that the application itself gives a member who is let in, each sent once. */
export class MemberTagSwitch {
  private isSearchTagSent = false;
  private isDiscountTagSent = false;

  /** With this tag others find the member. `done` follows in any case. */
  applySearchAvailable(done?: Done) {
    if (this.isSearchTagSent || has(UserTagType.OnboardingSearchAvailable)) {
      done?.();
      return;
    }
    this.isSearchTagSent = true;
    context.user.tags.actions.applyUserTag(UserTagType.OnboardingSearchAvailable, error => {
      this.isSearchTagSent = !error;
      done?.();
    });
  }

  /** The tag stands until the member has seen premium at its full price. */
  async switchNoDiscount(done?: Done) {
    const wasFullPriceShown = await Persistence.shared(
      PersistenceScopes.Offers,
      context.identity.selectors.userId,
    )
      .loadAsync<boolean>(PersistenceKeys.BuyPremiumFullDisplayed)
      .then(Boolean, () => undefined);
    const hasTag = has(UserTagType.NoSubscriptionDiscount);
    const {applyUserTag, deleteUserTag} = context.user.tags.actions;

    if (wasFullPriceShown === false && !hasTag && !this.isDiscountTagSent) {
      this.isDiscountTagSent = true;
      applyUserTag(UserTagType.NoSubscriptionDiscount, error => {
        this.isDiscountTagSent = !error;
        done?.();
      });
    } else if (wasFullPriceShown && hasTag) {
      deleteUserTag(UserTagType.NoSubscriptionDiscount, () => {
        this.isDiscountTagSent = false;
        done?.();
      });
    } else {
      done?.();
    }
  }
}
