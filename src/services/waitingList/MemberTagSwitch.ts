import {UserTagType} from '@/api/enumerations';
import {Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {within} from '@/core/within';
import {context} from '@/stores/context';

type Done = () => void;

const LONGEST_WAIT = 3000;

const has = (tag: UserTagType) => context.user.tags.selectors.tags.includes(tag);

/** The way to the feed follows a tag's request, so it does not wait long for a silent server. */
const goOnAfter = async (request: Promise<unknown>, done?: Done) => {
  const isSameMember = Flux.shared().followMember();
  await within(LONGEST_WAIT, request).catch(ignoreFailure);
  if (isSameMember()) {
    done?.();
  }
};

const apply = (tag: UserTagType) =>
  finished(done => context.user.tags.actions.applyUserTag(tag, done));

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
    const request = apply(UserTagType.OnboardingSearchAvailable).catch(() => {
      this.isSearchTagSent = false;
    });
    goOnAfter(request, done);
  }

  /** The tag stands until the member has seen premium at its full price. */
  async switchNoDiscount(done?: Done) {
    const isSameMember = Flux.shared().followMember();
    const wasFullPriceShown = await Persistence.shared(
      PersistenceScopes.Offers,
      context.identity.selectors.userId,
    )
      .loadAsync(PersistenceKeys.BuyPremiumFullDisplayed)
      .then(Boolean, () => undefined);
    if (!isSameMember()) {
      return;
    }
    const hasTag = has(UserTagType.NoSubscriptionDiscount);

    if (wasFullPriceShown === false && !hasTag && !this.isDiscountTagSent) {
      this.isDiscountTagSent = true;
      const request = apply(UserTagType.NoSubscriptionDiscount).catch(() => {
        this.isDiscountTagSent = false;
      });
      goOnAfter(request, done);
    } else if (wasFullPriceShown && hasTag) {
      const request = finished(deleted =>
        context.user.tags.actions.deleteUserTag(UserTagType.NoSubscriptionDiscount, deleted),
      ).finally(() => {
        this.isDiscountTagSent = false;
      });
      goOnAfter(request, done);
    } else {
      done?.();
    }
  }
}
