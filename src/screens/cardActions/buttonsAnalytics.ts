import {Redevu} from '@/analytics/Redevu';
import {RedevuEvents} from '@/analytics/RedevuEvents';
import type {DisplayPlace} from '@/core/theme';
import {context} from '@/stores/context';
import {getUserRealm} from '@/stores/feed/realms';

export type CardFacts = {
  userId: string;
  place: DisplayPlace;
  /** The card's place in the feed; its gallery has none. */
  cardIndex?: number;
  lastOnline?: string;
};

/** The events of a feed card's buttons. */
export const buttonsAnalytics = ({userId, place, cardIndex, lastOnline}: CardFacts) => {
  const track = (event: RedevuEvents, more?: {place: DisplayPlace}) =>
    Redevu.trackEvent(event, {
      Holder_id: userId,
      step: cardIndex,
      ...more,
      lastOnline,
      realm: getUserRealm(userId),
      attractiveness: context.feed.store.getState().users[userId]?.attractiveness,
    });
  return {
    trackClickLike: () => track(RedevuEvents.SerpCardClickLike),
    trackClickDislike: () => track(RedevuEvents.SerpCardClickDislike, {place}),
    trackClickFlashMessage: () => track(RedevuEvents.SerpCardClickFlashMessage),
  };
};
