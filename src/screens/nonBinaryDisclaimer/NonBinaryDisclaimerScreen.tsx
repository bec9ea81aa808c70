import {useEffect} from 'react';
import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {
  createStyles,
  deviceWidth,
  HEADER_HEIGHT_WITH_INSET,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {HomeRoutes, HomeTabsRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';

const backToFeed = () =>
  NavigationService.navigate(HomeTabsRoutes.FeedTab, {screen: HomeRoutes.Feed});

export const NonBinaryDisclaimerScreen = () => {
  const {strings, images} = Resources;
  useEffect(() => Redevu.trackEvent(RedevuEvents.NotOnlyNonBinaryShowPage), []);
  return (
    <View style={styles.screen}>
      <Image source={images.feedNoResultFemale()} resizeMode="contain" style={styles.picture} />
      <View style={styles.words}>
        <LabelText text={strings['non-binary-disclaimer-text']} style={styles.text} />
        <Button title={strings['non-binary-disclaimer-button']} onPress={backToFeed} />
      </View>
    </View>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    justifyContent: 'center',
    gap: scaleSizeByHeight(20),
    // As much as the header takes above, so that the content stands in the screen's middle.
    paddingBottom: HEADER_HEIGHT_WITH_INSET,
    backgroundColor: '$perfume',
  },
  picture: {width: deviceWidth, height: (deviceWidth * 296) / 375, flexShrink: 1},
  words: {paddingHorizontal: scaleSize(32), gap: scaleSizeByHeight(24)},
  text: {textAlign: 'center'},
});
