/*
 * Tells the member that their profile is being checked, in the feed or in a list such as the
 * chats. `place` decides the look, the lower margin and the tracker, and goes with both events as
 * `source_from`. A press opens the modal with the details.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {scaleSize} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {useOnFocus} from '@/hooks/useOnFocus';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
import {createShownTracker} from './createShownTracker';
import {PictureBanner} from './PictureBanner';

/**
 * These values are sent to analytics as they stand, so changing one changes the reported source.
 */
export const BannerDisplayPlace = {Feed: 'serp', Chats: 'chats', MyProfile: 'my-profile'} as const;
export type BannerDisplayPlace = (typeof BannerDisplayPlace)[keyof typeof BannerDisplayPlace];

/**
 * Two trackers, so that a banner shown in the feed does not silence one shown elsewhere within the
 * same second. The chats and the profile share the second.
 */
const trackShownInFeed = createShownTracker();
const trackShownInList = createShownTracker();

export const BannerModerationInProgress = ({place}: {place: BannerDisplayPlace}) => {
  const {strings, images} = Resources;
  const isWhiteListing = useIsWhiteListing();
  const isInFeed = place === BannerDisplayPlace.Feed;
  // Picked by place on each render, while the trackers themselves live outside the component and
  // keep their times.
  const trackShown = isInFeed ? trackShownInFeed : trackShownInList;
  useOnFocus(() => trackShown(RedevuEvents.BannerModerationInProgressShown, {source_from: place}));
  const learnMore = () => {
    NavigationService.navigate(AppRoutes.ProfileCheckInProgressModal, {});
    Redevu.trackEvent(RedevuEvents.BannerModerationInProgressClickNext, {source_from: place});
  };
  // `isInList` is the reverse of the feed: over the cards the default look applies, elsewhere the
  // list's look with the smaller margin.
  return (
    <PictureBanner
      title={strings['banner-moderation-in-progress-title']}
      action={strings['banner-moderation-in-progress-subtitle']}
      picture={
        isWhiteListing
          ? images.bannerModerationInProgressWhiteListing()
          : images.bannerModerationInProgress()
      }
      pictureAt="top"
      isInList={!isInFeed}
      style={{marginBottom: scaleSize(isInFeed ? 20 : 8)}}
      onPress={learnMore}
    />
  );
};
