/*
 * Draws the small banner about getting more likes on top of the shared `BoostBanner`, and reports
 * both its showing, on focus, and its click. Texts and picture come from the resources, where the
 * picture's name is put together from what is known about the signed-in member.
 */
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useIdentifiesAsWoman, useIsWhiteListing} from '@/hooks/member';
import {useFocusEffect} from '@/hooks/navigation';
import {Resources} from '@/resources';
import {createShownTracker} from '@/screens/feed/banners/createShownTracker';
import {BoostBanner} from '@/screens/memberRows/BoostBanner';

/**
 * Made once for the module, so banners mounted at different places of the list share one tracker,
 * and the focus effect gets the same function on each render.
 */
const tracker = createShownTracker();
const trackShown = () => tracker(RedevuEvents.BannerGetMoreLikesSmallShowpage);
const trackClick = () => Redevu.trackEvent(RedevuEvents.BannerGetMoreLikesSmallClickNext);

export const BannerGetMoreLikesSmall = ({style}: {style: StyleProp<ViewStyle>}) => {
  const {strings, images} = Resources;
  // White-listing only counts for members who don't identify as a woman. With both flags true the
  // key is still `bannerGetMoreLikesSmallFem`; with white-listing alone it ends in
  // `MalWhiteListing`.
  const forOthers = useIsWhiteListing() ? 'MalWhiteListing' : 'Mal';
  const form = useIdentifiesAsWoman() ? 'Fem' : forOthers;
  useFocusEffect(trackShown);
  return (
    <BoostBanner
      title={strings['banner-get-more-likes-small-title']}
      picture={images[`bannerGetMoreLikesSmall${form}`]()}
      style={style}
      trackClick={trackClick}
    >
      <View style={styles.line}>
        <LabelText text={strings['banner-get-more-likes-small-subtitle']} style={styles.subtitle} />
        <Image source={images.arrow2()} resizeMode="contain" style={styles.arrow} />
      </View>
    </BoostBanner>
  );
};

const styles = createStyles({
  line: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(5)},
  subtitle: {fontSize: scaleSize(12), lineHeight: scaleSize(16)},
  arrow: {width: scaleSize(12), height: scaleSize(12)},
});
