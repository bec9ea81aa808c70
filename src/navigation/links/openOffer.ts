import {isShopScreen, type ShopScreen} from '@/services/purchases/shopScreens';
import {NavigationService} from '../NavigationService';
import type {ParamsOf} from '../types';

/**
 * Opens a shop, or the boost that leads to one, for a link. A member who is in that shop already has
 * come there for something that waits for the purchase: the link only shows them the shop again, as
 * it was opened.
 */
export const openOffer = <Name extends ShopScreen | 'BoostProfileModal'>(
  name: Name,
  params?: ParamsOf<Name>,
) => {
  const stack = NavigationService.currentStack();
  const place = stack.lastIndexOf(name);
  const openShop = place < 0 ? undefined : stack.slice(place).findLast(isShopScreen);
  if (openShop) {
    NavigationService.navigate(openShop, NavigationService.routeInStackWithName(openShop)?.params);
  } else {
    NavigationService.navigate(name, params as never);
  }
};
