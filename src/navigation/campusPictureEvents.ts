/*
 * Sends one analytics event when the picture shows, another when it closes.
 */
import {Redevu, RedevuEvents} from '@/analytics';

export const campusPictureEvents = {
  shown: () => Redevu.trackEvent(RedevuEvents.PreLoginShowPage),
  closed: () => Redevu.trackEvent(RedevuEvents.PreLoginClose),
};
