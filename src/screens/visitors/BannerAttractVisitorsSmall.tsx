import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useIdentifiesAsWoman} from '@/hooks/member';
import {Resources} from '@/resources';
import {BoostBanner} from '@/screens/memberRows/BoostBanner';

const trackClick = () => Redevu.trackEventLazy(RedevuEvents.VisitorsBannerClick, {action: 'boost'});

export const BannerAttractVisitorsSmall = () => {
  const {strings, images} = Resources;
  const isWoman = useIdentifiesAsWoman();
  return (
    <BoostBanner
      title={strings['banner-attract-visitors-small-title']}
      picture={isWoman ? images.bannerAttractVisitorsFem() : images.bannerAttractVisitorsMal()}
      style={styles.banner}
      trackClick={trackClick}
    >
      <LabelText text={strings['banner-attract-visitors-small-subtitle']} style={styles.subtitle} />
      <View style={styles.line}>
        <LabelText text={strings['banner-attract-visitors-small-subtitle-2']} style={styles.call} />
        <Image source={images.arrow2()} resizeMode="contain" style={styles.arrow} />
      </View>
    </BoostBanner>
  );
};

const styles = createStyles({
  banner: {marginBottom: scaleSize(16)},
  subtitle: {fontSize: scaleSize(12), lineHeight: scaleSize(16)},
  line: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(10)},
  call: {fontSize: scaleSize(10), lineHeight: scaleSize(14)},
  arrow: {width: scaleSize(9), height: scaleSize(9)},
});
