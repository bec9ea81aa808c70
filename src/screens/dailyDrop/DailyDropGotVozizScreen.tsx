/*
 * Shows a title, an animation and one button that leads on to the daily draw's game screen. The
 * animation does not start by itself but is played through its ref after a delay. Pressing the
 * button calls `leave`, records the click and then starts the navigation, whose progress the
 * button shows.
 */
import {useEffect, useRef} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, deviceWidth, isSmallScreen, scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import type {ScreenProps} from '@/navigation/types';
import {VectorAnimation, type VectorAnimationHandle} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {goToDailyDropGameScreen} from '@/services/dailyDrop/routing';
import {useFocusEvents} from './useFocusEvents';

/** The sheet has risen by then. */
const ANIMATION_DELAY = 300;

export const DailyDropGotVozizScreen = ({navigation}: ScreenProps<'DailyDropGotVoziz'>) => {
  const animation = useRef<VectorAnimationHandle>(null);
  // Clearing the timer keeps the animation from being started after the screen has gone.
  useEffect(() => {
    const timer = setTimeout(() => animation.current?.play(), ANIMATION_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const {leave} = useFocusEvents({
    shown: RedevuEvents.LotteryGotVozizShowpage,
    closed: RedevuEvents.LotteryGotVozizClose,
  });
  const next = useAction(() => {
    // Called before the navigation begins, while this screen is still the one in front.
    leave();
    Redevu.trackEvent(RedevuEvents.LotteryGotVozizClickNext);
    // Focus is handed over as a function, so it can be asked about later than the press. Returning
    // the call lets `next.isRunning` cover it.
    return goToDailyDropGameScreen(navigation.isFocused);
  });

  return (
    <View style={styles.screen}>
      <TitleText text={strings['daily-drop-got-voziz-title']} style={styles.title} />
      <LabelText text={strings['daily-drop-got-voziz-subtitle']} style={styles.subtitle} />
      <VectorAnimation
        ref={animation}
        source={animations.dailyDropVozizAnimation()}
        autoPlay={false}
        style={styles.animation}
      />
      <View style={styles.footer}>
        <Button title={strings.awesome} loading={next.isRunning} onPress={() => next.run()} />
      </View>
    </View>
  );
};

const SIDE = scaleSize(24);

/**
 * The animation keeps a ratio of 330 to 375, so a width of 375 gives a height of 330. It may
 * shrink on a short screen, while the automatic margin pushes the footer to the bottom.
 */
const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  title: {marginHorizontal: SIDE},
  subtitle: {marginTop: scaleSize(12), marginHorizontal: SIDE},
  animation: {
    flexShrink: 1,
    width: deviceWidth,
    height: deviceWidth * (330 / 375),
    marginTop: scaleSize(isSmallScreen ? 8 : 56),
  },
  footer: {marginTop: 'auto', paddingHorizontal: SIDE, paddingBottom: SIDE + bottomInset},
});
