/*
 * Uses a stored flag to choose between the personal offer and premium. `withPersonalOffer` only
 * reads it; the offer screen sets it through `notePersonalOfferShown`.
 */
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import type {ParamsOf} from '@/navigation/types';

const KEY = PersistenceKeys.PersonalOfferScreenDisplayed;

const offers = () => Persistence.shared(PersistenceScopes.Offers);

export const notePersonalOfferShown = () =>
  offers().storeAsync(KEY, true).catch(logFailure('Noting that the personal offer was shown'));

/** Once between two sign-outs the personal offer opens instead, on top, and leads on to premium. */
export const withPersonalOffer = (openPremium: () => void, params?: ParamsOf<'PersonalOffer'>) => {
  // Taken before the read begins, so a change of member during the wait opens nothing.
  const isSameMember = Flux.shared().followMember();
  offers()
    .loadAsync(KEY)
    .then(wasShown => {
      if (!isSameMember()) {
        return;
      }
      // Anything but a stored true, including no value, leads to the offer.
      if (wasShown === true) {
        openPremium();
      } else {
        NavigationService.navigate('PersonalOffer', params);
      }
    })
    .catch(logFailure('Asking whether the personal offer was shown'));
};
