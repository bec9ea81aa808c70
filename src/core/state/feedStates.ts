import {valueHolder} from './valueHolder';

export const FeedActiveCardType = {Photo: 'photo', UserDetails: 'user-details'} as const;
export type FeedActiveCardType = (typeof FeedActiveCardType)[keyof typeof FeedActiveCardType];

/** What the feed's current card shows. */
export const feedActiveCardType = valueHolder<'type', FeedActiveCardType>(
  'type',
  FeedActiveCardType.Photo,
);

/** The feed's top banners slide away, and stay away for the next member too. */
export const feedBannerShouldHideTrigger = valueHolder('shouldHide', false, {isOfDevice: true});

type LocationBanner = 'fartherAway' | 'emptyCurrent' | null;
export const feedBannerDifferentLocations = valueHolder<'displayType', LocationBanner>(
  'displayType',
  null,
);

const spark = valueHolder<'userId', string | null>('userId', null);
/** The member whose action buttons spark. */
export const actionButtonSparkTrigger = Object.assign(spark, {
  triggerForUser: (id: string) => spark.setUserId(id),
});

/** A spicy slide sparks its member's buttons; any other ends the spark of somebody else. */
export const sparkOnSlide = (userId: string, isSpicy: boolean) => {
  if (isSpicy) {
    spark.setUserId(userId);
  } else if (spark.userId !== userId) {
    spark.setUserId(null);
  }
};
