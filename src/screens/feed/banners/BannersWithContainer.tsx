/*
 * Chooses the banners that lie over the feed. A hidden account outranks the others; otherwise the
 * moderation and the location banner may stand together, in one container that slides away as a
 * whole. The notice about distance has a container of its own and is started from here through
 * shared state, which `BannerDifferentLocations` reads and clears.
 */
import {useEffect} from 'react';
import {FilterLocation, SearchArea, WaitListTag} from '@/api/enumerations';
import {feedBannerDifferentLocations, feedBannerShouldHideTrigger} from '@/core/state';
import {useIsLocationEnabled} from '@/hooks/access';
import {useIsAccountHidden, useIsSubscriber, useWaitingListTag} from '@/hooks/tags';
import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {MAX_DISTANCE} from '@/stores/filters/limits';
import {BannerAccountHidden} from './BannerAccountHidden';
import {BannerDifferentLocations} from './BannerDifferentLocations';
import {BannerLocationRequest} from './BannerLocationRequest';
import {BannerDisplayPlace, BannerModerationInProgress} from './BannerModerationInProgress';
import {SlidingBanner} from './SlidingBanner';

/**
 * The swipe and the location banner's cross both end here, so either puts away the whole
 * container.
 */
const putAway = () => feedBannerShouldHideTrigger.setShouldHide(true);

/** The feed begins beyond the member's distance. A search that has failed tells nothing of that. */
const useIsNobodyNearby = () => {
  // A virtual location or the greatest distance leaves no limit to go beyond, so the notice would
  // make no sense.
  const hasDistance = useStore(
    context.filters.store,
    ({filters}) =>
      filters.virtualLocation !== FilterLocation.Virtual && filters.maxDistance !== MAX_DISTANCE,
  );
  const firstArea = useStore(
    context.feed.store,
    ({users, usersIds}) => users[usersIds[0] ?? '']?.userSearchArea,
  );
  // An unknown area is not taken as far away.
  return hasDistance && firstArea !== undefined && firstArea !== SearchArea.Local;
};

export const BannersWithContainer = ({isReloading}: {isReloading: boolean}) => {
  const shouldHide = useSelector(feedBannerShouldHideTrigger, 'shouldHide');
  const isHidden = useIsAccountHidden();
  const isSubscriber = useIsSubscriber();
  // Subscribers do not get this banner in the feed, even with the tag.
  const isModerated = useWaitingListTag() === WaitListTag.InProgress && !isSubscriber;
  const isLocationEnabled = useIsLocationEnabled();

  // The hook stands first because `&&` skips what follows a false value, and a hook must run on
  // every render.
  const isEmptyCurrent = useIsNobodyNearby() && !isHidden && !isReloading && isLocationEnabled;
  // Sets the type when the condition becomes true and does nothing when it ends, as the notice
  // puts itself away. It comes again after the condition has been false in between.
  useEffect(() => {
    if (isEmptyCurrent) {
      feedBannerDifferentLocations.setDisplayType('emptyCurrent');
    }
  }, [isEmptyCurrent]);

  // `shouldHide` governs the first container alone. The location is compared with `false`, so an
  // unknown state does not bring up the request.
  return (
    <>
      <SlidingBanner isShown={!shouldHide} onSwipeUp={putAway}>
        {isHidden && <BannerAccountHidden />}
        {!isHidden && isModerated && <BannerModerationInProgress place={BannerDisplayPlace.Feed} />}
        {!isHidden && !isReloading && isLocationEnabled === false && (
          <BannerLocationRequest onClose={putAway} />
        )}
      </SlidingBanner>
      <BannerDifferentLocations />
    </>
  );
};
