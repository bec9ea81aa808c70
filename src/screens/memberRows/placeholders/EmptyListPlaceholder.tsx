import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useIdentifiesAsWoman, useIsWhiteListing} from '@/hooks/member';
import {NavigationService} from '@/navigation/NavigationService';
import {Resources} from '@/resources';
import {EmptyTab} from './EmptyTab';

const LISTS = {
  likes: {
    pictureBox: {width: 328, height: 328, above: 44, below: 26},
    text: 'likes-screen-no-results',
    button: 'likes-screen-no-results-button',
    showEvent: RedevuEvents.LikedYouEmptyOutputShowPage,
    boostEvent: RedevuEvents.LikedYouEmptyOutputClickNext,
    feedEvent: RedevuEvents.WLInAppLikedYouClickNext,
  },
  profileVisitors: {
    pictureBox: {width: 281, height: 339, above: 36, below: 26},
    text: 'profile-visitors-screen-no-results',
    button: 'boost-profile-modal-button',
    showEvent: RedevuEvents.VisitorsEmptyOutputShowpage,
    boostEvent: RedevuEvents.VisitorsEmptyOutputClickNext,
    feedEvent: RedevuEvents.WLInAppProfileVisitorsClickNext,
  },
} as const;

/** Offers a boost; a member on the waiting list cannot have one, and is led to the feed. */
export const EmptyListPlaceholder = ({list}: {list: keyof typeof LISTS}) => {
  const {strings, images} = Resources;
  const {pictureBox, text, button, showEvent, boostEvent, feedEvent} = LISTS[list];
  const isBlocked = useIsWaitingListBlocked();
  const gender = useIdentifiesAsWoman() ? 'Fem' : 'Mal';
  const form = useIsWhiteListing() ? 'WhiteListing' : '';

  useEffect(() => Redevu.trackEvent(showEvent), [showEvent]);

  const goOn = () => {
    if (isBlocked) {
      NavigationService.navigate('FeedTab', {screen: 'Feed'});
    } else {
      NavigationService.navigate('BoostProfileModal');
    }
    Redevu.trackEvent(isBlocked ? feedEvent : boostEvent);
  };

  return (
    <EmptyTab
      picture={images[`${list}NoResult${gender}${form}`]()}
      pictureBox={pictureBox}
      text={strings[isBlocked ? 'nobody-here-try-feed' : text]}
      button={strings[isBlocked ? 'start-mingling' : button]}
      onPress={goOn}
    />
  );
};
