import type {RouteName} from '@/navigation/routes';

const SHOP_SCREENS = ['BuyPremium', 'BuyVoziz'] as const;
export type ShopScreen = (typeof SHOP_SCREENS)[number];

/** The screens on which somebody may be paying for what another screen waits for. */
export const isShopScreen = (name: RouteName | ''): name is ShopScreen =>
  SHOP_SCREENS.some(shop => shop === name);
