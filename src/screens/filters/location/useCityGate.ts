import {useIsSubscriber} from '@/hooks/tags';
import {offerPremium} from '@/screens/premium/offerPremium';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import type {City} from './recentCities';

/** Only a subscriber chooses a city; anybody else's tap leads to premium. */
export const useCityGate = (choose: (city: City) => void) =>
  useIsSubscriber() ? choose : () => offerPremium(PaymentReason.Cities);
