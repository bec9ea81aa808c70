import {useEffect} from 'react';
import {Image, View} from 'react-native';
import {Redevu} from '@/analytics/Redevu';
import {RedevuEvents} from '@/analytics/RedevuEvents';
import {Button} from '@/components/buttons';
import {GradientBackground} from '@/components/GradientBackground';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useNavigation} from '@/hooks/navigation';
import {rootOf} from '@/navigation/rootOf';
import {AppRoutes, HomeRoutes, HomeTabsRoutes, RootRoutes} from '@/navigation/routes';
import type {ParamsOf} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {BottomGradientOverlay} from './BottomGradientOverlay';

const feed: ParamsOf<'App'> = {
  screen: AppRoutes.Root,
  params: {
    screen: AppRoutes.Home,
    params: {screen: HomeTabsRoutes.FeedTab, params: {screen: HomeRoutes.Feed}},
  },
};

/** After the chat with the AI companion: the way to the people. */
export const JoinOurCommunityScreen = () => {
  useDisabledBackButton();
  const navigation = useNavigation();
  const goToFeed = () => {
    context.quiz.actions.setStep(null);
    // A new application: nothing leads back to the chat.
    rootOf(navigation).replace(RootRoutes.App, feed);
    Redevu.trackEvent(RedevuEvents.JoinCommunityClickNext);
  };
  useEffect(() => Redevu.trackEvent(RedevuEvents.JoinCommunityShowPage), []);
  return (
    <View style={styles.screen}>
      <GradientBackground style={styles.background} />
      <View style={styles.texts}>
        <TitleText text={strings['join-our-community-screen-title']} />
        <LabelText text={strings['join-our-community-screen-subtitle']} />
      </View>
      <Image source={images.girlsPhotos()} style={styles.image} />
      <View style={styles.bottom}>
        <BottomGradientOverlay />
        <Button title={strings['join-our-community-screen-button']} onPress={goToFeed} />
      </View>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, overflow: 'hidden'},
  background: {position: 'absolute', top: 0, bottom: 0, left: 0, right: 0},
  texts: {gap: scaleSize(12), paddingHorizontal: scaleSize(24)},
  image: {width: deviceWidth, height: deviceWidth / 0.856},
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: scaleSizeByHeight(253),
    justifyContent: 'flex-end',
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(48),
  },
});
