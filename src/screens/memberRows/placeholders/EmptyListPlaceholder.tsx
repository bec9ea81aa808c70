import {useEffect} from 'react';
import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useIdentifiesAsWoman, useIsWhiteListing} from '@/hooks/member';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {NavigationService} from '@/navigation/NavigationService';
import {Resources} from '@/resources';

const LISTS = {
  likes: {
    text: 'likes-screen-no-results',
    button: 'likes-screen-no-results-button',
    showEvent: RedevuEvents.LikedYouEmptyOutputShowPage,
    boostEvent: RedevuEvents.LikedYouEmptyOutputClickNext,
    feedEvent: RedevuEvents.WLInAppLikedYouClickNext,
  },
  profileVisitors: {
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
  const {text, button, showEvent, boostEvent, feedEvent} = LISTS[list];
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
    <View style={styles.screen}>
      <Image
        source={images[`${list}NoResult${gender}${form}`]()}
        resizeMode="contain"
        style={[styles.picture, styles[list]]}
      />
      <LabelText text={strings[isBlocked ? 'nobody-here-try-feed' : text]} style={styles.text} />
      <Button title={strings[isBlocked ? 'start-mingling' : button]} onPress={goOn} />
    </View>
  );
};

const picture = (width: number, height: number, top: number) => ({
  width: scaleSizeByHeight(width),
  height: scaleSizeByHeight(height),
  marginTop: scaleSizeByHeight(top),
});

const styles = createStyles({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingTop: HEADER_HEIGHT_WITH_INSET,
    paddingBottom: tabBarHeightWithOffset + scaleSize(8),
    paddingHorizontal: scaleSize(32),
  },
  // On a low screen the picture gives way, or the button would lie under the tab bar.
  picture: {flexShrink: 1, marginBottom: scaleSizeByHeight(26)},
  likes: picture(328, 328, 44),
  profileVisitors: picture(281, 339, 36),
  text: {textAlign: 'center', marginBottom: scaleSizeByHeight(24)},
});
