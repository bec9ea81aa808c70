import {Flux} from '@/core/flux';
import {getIsPremiumWithoutVoziz, getIsSubscriber} from '@/hooks/tags';
import {NavigationService} from '@/navigation/NavigationService';
import type {Navigate, ParamsOf} from '@/navigation/types';

/**
 * For a paid action that lacks Voziz. Premium brings some, so it is offered first wherever it can
 * help, and whoever leaves it comes to the shop. `open` opens the first of the two screens.
 */
export const offerVoziz = (
  params: ParamsOf<'BuyVoziz'>,
  open: Navigate = NavigationService.navigate,
) => {
  if (getIsSubscriber() || getIsPremiumWithoutVoziz()) {
    open('BuyVoziz', params);
    return;
  }
  const isSameMember = Flux.shared().followMember();
  open('BuyPremium', {
    ...params,
    onCancelOrError: () => {
      if (isSameMember()) {
        NavigationService.navigate('BuyVoziz', params);
      }
    },
  });
};
