import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {FadeInDown, FadeOutUp} from 'react-native-reanimated';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import {useFocusEffect} from '@/hooks/navigation';
import {NavigationService} from '@/navigation/NavigationService';
import type {ScreenProps} from '@/navigation/types';
import {isIOS} from '@/platform/device';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';
import {CardsStack} from './CardsStack';
import {usePile} from './usePile';

const trackShown = () => Redevu.trackEvent(RedevuEvents.WantToMeetShowPage);

const leave = (event: RedevuEvents) => {
  NavigationService.navigate('FeedTab', {screen: 'Feed'});
  Redevu.trackEvent(event);
};

/** A handful of members to like, hide or write to right now; a link names them. */
export const WantToMeetScreen = ({route}: ScreenProps<'WantToMeet'>) => {
  const pile = usePile(route.params?.usersIds ?? []);
  const isFinished = pile.usersIds.length === 0;
  const {strings, animations} = Resources;

  useFocusEffect(trackShown);
  useEffect(() => {
    if (isFinished) {
      Redevu.trackEvent(RedevuEvents.WantToMeetLastCardShown);
    }
  }, [isFinished]);

  return (
    <View testID="want-to-meet" style={styles.screen}>
      <VectorAnimation
        source={animations.fireAnimation()}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      {isFinished && (
        <VectorAnimation
          source={animations.fallingHeartsAnimation()}
          loop={false}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.header}>
        <HeaderCloseButton
          position="right"
          onClosePress={() =>
            leave(isFinished ? RedevuEvents.WantToMeetLastCardClose : RedevuEvents.WantToMeetClose)
          }
        />
      </View>
      {isFinished ? (
        <Animated.View key="finished" entering={FadeInDown} style={[styles.block, styles.finished]}>
          <TitleText text={strings['want-to-meet-screen-finished-title']} style={styles.title} />
          <LabelText
            text={strings.formatString(
              strings['want-to-meet-screen-finished-subtitle'],
              pile.maxUsersCount,
            )}
            style={styles.subtitle}
          />
          <Button
            title={strings['got-it']}
            style={styles.button}
            onPress={() => leave(RedevuEvents.WantToMeetLastCardClickNext)}
          />
        </Animated.View>
      ) : (
        <Animated.View
          key="pile"
          entering={FadeInDown}
          exiting={isIOS ? FadeOutUp : undefined}
          style={styles.block}
        >
          <TitleText
            text={strings['want-to-meet-screen-title']}
            style={[styles.title, styles.pileTitle]}
          />
          <CardsStack {...pile} />
        </Animated.View>
      )}
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: '$perfume'},
  header: {position: 'absolute', top: topInset, right: scaleSize(5), zIndex: 1},
  block: {flex: 1, justifyContent: 'center'},
  finished: {paddingHorizontal: scaleSize(42)},
  title: {fontSize: scaleSize(35), lineHeight: scaleSize(46), textAlign: 'center'},
  pileTitle: {marginBottom: scaleSizeByHeight(30)},
  subtitle: {
    marginTop: scaleSizeByHeight(16),
    marginBottom: scaleSizeByHeight(28),
    textAlign: 'center',
  },
  button: {width: 'auto', marginHorizontal: scaleSize(10)},
});
