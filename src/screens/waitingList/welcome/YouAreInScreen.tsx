/*
 * Tells an approved member that he is in: the page is uncovered from the top, two strips of
 * pictures drift in opposite directions and a firework lies above them for a while. Curtain and
 * strips both move through useTimed, which starts on mount, so their delays count from about the
 * same moment. The button deals with the discount tag first and goes to the feed from its
 * callback.
 */
import {useEffect, useState} from 'react';
import {Image, type ImageSourcePropType, ScrollView, StyleSheet, View} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {
  createStyles,
  defaultAspectRatio,
  deviceHeight,
  deviceWidth,
  isLowScreen,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {BottomBar} from '../kit/BottomBar';
import {textStyles} from '../kit/textStyles';
import {useShowEvent} from '../kit/useShowEvent';

/**
 * In milliseconds from mount. The strips stop at 300 + 3600 = 3900, shortly before the firework is
 * taken away.
 */
const FIREWORK_TIME = 4000;

/**
 * Holds `from` for the delay, then moves to `to` within the duration. `from` only sets the first
 * value and is therefore no dependency; a new `to` would animate from wherever the value stands.
 */
const useTimed = (from: number, to: number, delay: number, duration: number) => {
  const value = useSharedValue(from);
  useEffect(
    () => value.set(withDelay(delay, withTiming(to, {duration}))),
    [value, to, delay, duration],
  );
  return value;
};

type StripProps = {sources: ImageSourcePropType[]; from: number; to: number};

/** The second picture fills the row where the strips are low and therefore short. */
const Strip = ({sources, from, to}: StripProps) => {
  // Each strip moves by 40 before scaling, from -50 to -10 or from 0 to -40. The offset never gets
  // above zero, so no gap opens at the left edge.
  const offset = useTimed(scaleSize(from), scaleSize(to), 300, 3600);
  const drift = useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]}));
  return (
    <Animated.View style={[styles.row, drift]}>
      {sources.map((source, place) => (
        <Image key={place} source={source} style={styles.strip} />
      ))}
    </Animated.View>
  );
};

const Firework = () => {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    // After this the component renders null, which unmounts the image; the cleanup stops the timer
    // if the screen goes earlier.
    const timer = setTimeout(() => setOver(true), FIREWORK_TIME);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.clipped]}>
      <Image source={images.firework()} style={styles.firework} />
    </View>
  );
};

const startDating = () => {
  const waitingList = WaitingListHandlerService.shared();
  // The feed and the notification state wait for this callback, so they follow the handling of the
  // tag. The click event stands outside and does not depend on it.
  waitingList.applyOrDeleteNoDiscountTagIfNeeded(() => {
    waitingList.goToFeedWithSearchTag();
    waitingList.setNotificationState(NotificationState.NoNeedToNotify);
  });
  Redevu.trackEvent(RedevuEvents.RegistrationWLApprovedClickNext);
};

/** Unrolls over the screen before it and leads to the feed. */
export const YouAreInScreen = () => {
  useDisabledBackButton();
  useShowEvent(RedevuEvents.RegistrationWLApprovedShowPage);
  // The curtain has no height until 700 ms and the full one at 1200. The page inside has
  // deviceHeight from the start, so it is uncovered and not squeezed as the curtain grows.
  const height = useTimed(0, deviceHeight, 700, 500);
  const unrolling = useAnimatedStyle(() => ({height: height.get()}));
  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.curtain, unrolling]}>
        <View style={styles.page}>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            <TitleText text={strings['you-are-in-title']} style={textStyles.centred} />
            <LabelText
              text={strings['you-are-in-subtitle-1']}
              style={[textStyles.paragraph, styles.text]}
            />
            <View style={styles.strips}>
              <Strip sources={[images.youAreInMen1(), images.youAreInMen2()]} from={-50} to={-10} />
              <Strip sources={[images.youAreInMen2(), images.youAreInMen1()]} from={0} to={-40} />
            </View>
            <LabelText text={strings['you-are-in-subtitle-2']} style={styles.text} />
            <BottomBar style={styles.button}>
              <Button title={strings['you-are-in-button']} onPress={startDating} />
            </BottomBar>
          </ScrollView>
        </View>
      </Animated.View>
      <Firework />
    </View>
  );
};

/**
 * The width is 3.07 times this: a height of 100 gives 307 before scaling, 140 gives about 430.
 */
const STRIP_HEIGHT = scaleSize(isLowScreen ? 100 : 140);

const styles = createStyles({
  screen: {flex: 1},
  curtain: {overflow: 'hidden'},
  page: {height: deviceHeight, paddingTop: topInset, backgroundColor: '$orvelBackgroundColor'},
  content: {flexGrow: 1, paddingTop: scaleSizeByHeight(33)},
  text: {paddingHorizontal: scaleSize(24), textAlign: 'center'},
  strips: {gap: scaleSize(11), marginVertical: scaleSizeByHeight(32), overflow: 'hidden'},
  row: {flexDirection: 'row', gap: scaleSize(4)},
  strip: {width: STRIP_HEIGHT * 3.07, height: STRIP_HEIGHT},
  button: {marginTop: 'auto'},
  clipped: {overflow: 'hidden'},
  // Not stretched: it bursts over the strips and leaves the texts alone.
  firework: {width: '100%', height: deviceWidth / defaultAspectRatio},
});
