import {useEffect, useRef} from 'react';
import {ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText, TitleText} from '@/components/texts';
import {
  bottomInset,
  createStyles,
  deviceWidth,
  isSmallScreen,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {VectorAnimation, type VectorAnimationHandle} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {CloseButton} from '../CloseButton';

const ANIMATION_DELAY = 300;

const VOZIZ = {
  animation: animations.freeVoziz4,
  button: strings['free-voziz-premium-voziz-button'],
  shown: RedevuEvents.FreeVozizShowPage,
  closed: RedevuEvents.FreeVozizClickClose,
  pressed: RedevuEvents.FreeVozizClickNext,
};

const PREMIUM = {
  animation: animations.freePremium,
  button: strings['free-voziz-premium-premium-button'],
  shown: RedevuEvents.FreePremiumDaysShowPage,
  closed: RedevuEvents.FreePremiumDaysClickClose,
  pressed: RedevuEvents.FreePremiumDaysClickNext,
};

const titleOf = (voziz: number, days: number) =>
  voziz > 0
    ? strings.formatString(strings['free-voziz-premium-voziz-title'], voziz)
    : strings.formatString(
        strings[`free-voziz-premium-premium-title-${days === 1 ? 'single' : 'plural'}`],
        days,
      );

/** Tells of a gift: Voziz, or else days of premium. */
export const FreeVozizPremiumScreen = ({route, navigation}: ScreenProps<'FreeVozizPremium'>) => {
  const {voziz = 0, premiumDays = 0, onComplete} = route.params;
  const gift = voziz > 0 ? VOZIZ : PREMIUM;
  const player = useRef<VectorAnimationHandle>(null);

  useOnFocus(() => onComplete);
  useEffect(() => {
    Redevu.trackEventLazy(gift.shown);
    const timer = setTimeout(() => player.current?.play(), ANIMATION_DELAY);
    return () => clearTimeout(timer);
  }, [gift]);

  const close = (event: RedevuEvents) =>
    closeScreen(navigation, () => Redevu.trackEventLazy(event));

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <VectorAnimation
          ref={player}
          source={gift.animation()}
          autoPlay={false}
          style={styles.animation}
        />
        <View style={styles.texts}>
          <TitleText text={titleOf(voziz, premiumDays)} style={styles.title} />
          <LabelText text={strings['free-voziz-premium-subtitle']} style={styles.subtitle} />
          <Button title={gift.button} style={styles.button} onPress={() => close(gift.pressed)} />
        </View>
      </ScrollView>
      <CloseButton style={styles.close} onClosePress={() => close(gift.closed)} />
    </View>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    marginTop: isSmallScreen ? scaleSizeByHeight(-70) : 0,
    backgroundColor: '$perfume',
  },
  content: {flexGrow: 1, paddingBottom: bottomInset + scaleSizeByHeight(24)},
  animation: {
    width: deviceWidth,
    height: (deviceWidth * 330) / 375,
    marginTop: scaleSizeByHeight(140),
    marginBottom: scaleSizeByHeight(32),
  },
  close: {
    top: isSmallScreen ? scaleSizeByHeight(110) : topInset + scaleSizeByHeight(5),
    right: scaleSize(26),
  },
  texts: {flexGrow: 1, paddingHorizontal: scaleSize(24)},
  title: {fontSize: scaleSize(26), lineHeight: scaleSize(31), textAlign: 'center'},
  subtitle: {marginTop: scaleSize(12), marginBottom: scaleSizeByHeight(24), textAlign: 'center'},
  button: {marginTop: 'auto'},
});
