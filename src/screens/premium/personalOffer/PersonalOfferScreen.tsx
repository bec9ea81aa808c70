/*
 * Stands between a tap and the premium screen, announcing either a trial or a plain offer
 * depending on the packages. On mount it records that it was shown, so that `withPersonalOffer`
 * goes straight to premium next time. The button and the header's cross both run `goOn`, which
 * replaces this screen with `BuyPremium` and hands over the reason and callbacks.
 */
import {useEffect, useLayoutEffect} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText, TitleText} from '@/components/texts';
import {premiumPackagesCache} from '@/core/state';
import {
  bottomInset,
  createStyles,
  deviceWidth,
  isSmallScreen,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {usePremiumPackages} from '@/hooks/usePremiumPackages';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {PaymentReason, PaymentReasonToRedevuReason} from '@/services/purchases/paymentReasons';
import {notePersonalOfferShown} from './withPersonalOffer';

const PLAIN = {
  title: strings['personal-offer-screen-title'],
  animation: animations.personalOfferAnimation,
  lines: [strings['personal-offer-screen-subtitle-1'], strings['personal-offer-screen-subtitle-2']],
};

/**
 * Has the same shape as `PLAIN`, and its reference also serves as the test for the extra margin
 * below.
 */
const TRIAL = {
  title: strings['personal-offer-screen-title-trial'],
  animation: animations.trialOfferAnimation,
  lines: [strings['personal-offer-screen-subtitle-1-trial']],
};

/** Announces the premium screen, to which its cross leads as well as its button. */
export const PersonalOfferScreen = ({route, navigation}: ScreenProps<'PersonalOffer'>) => {
  const {reason = PaymentReason.Manual, onSuccess, onCancelOrError} = route.params;
  const {packages} = usePremiumPackages(premiumPackagesCache.canUse);
  const {isOpen} = useScreenEnd(onCancelOrError);
  const Source_from = PaymentReasonToRedevuReason[reason];

  // Runs on mount, even while the packages are still loading, so a member who leaves at the
  // spinner counts as having seen the offer.
  useEffect(() => {
    notePersonalOfferShown();
    Redevu.trackEvent(RedevuEvents.GrabPersonalOfferShowPage, {Source_from});
  }, [Source_from]);

  // The button passes an event and the cross none, so only the button's tap is tracked as a click.
  const goOn = (event?: RedevuEvents) => {
    // Once the screen has ended, a further tap must not track or navigate again.
    if (!isOpen()) {
      return;
    }
    if (event) {
      Redevu.trackEvent(event, {Source_from});
    }
    // `replace` takes the offer off the stack, so going back from premium does not return to it.
    navigation.replace('BuyPremium', {reason, onSuccess, onCancelOrError});
  };
  // The header is set only when `navigation` changes, so its cross calls through this wrapper to
  // reach the current `goOn` rather than the one from the first render.
  const skip = useEffectEvent(() => goOn());
  useLayoutEffect(() => {
    navigation.setOptions({headerLeft: () => <HeaderCloseButton onClosePress={() => skip()} />});
  }, [navigation]);

  // An empty list waits just like a missing one. The cross lies in the header, outside this
  // content, so it still leads on.
  if (!packages?.length) {
    return (
      <View style={[styles.screen, styles.waiting]}>
        <ActivityIndicator size="large" />
      </View>
    );
  }
  // One option with trial days is enough: 7 days on one and none on another gives `TRIAL`, while 0
  // days counts as none.
  const offer = packages.some(option => option.trialPeriod?.days) ? TRIAL : PLAIN;
  return (
    <View style={[styles.screen, styles.content]}>
      <TitleText text={offer.title} style={styles.centred} />
      <VectorAnimation source={offer.animation()} style={styles.animation} />
      <View style={[styles.bottom, offer === TRIAL && styles.trialBottom]}>
        {offer.lines.map(line => (
          <LabelText key={line} size="small" text={line} style={styles.centred} />
        ))}
        <Button
          title={strings['personal-offer-screen-button-title']}
          style={styles.button}
          onPress={() => goOn(RedevuEvents.GrabPersonalOfferClickNext)}
        />
      </View>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  waiting: {alignItems: 'center', justifyContent: 'center'},
  content: {
    justifyContent: 'flex-end',
    paddingBottom: bottomInset + scaleSizeByHeight(24),
  },
  centred: {textAlign: 'center'},
  // A low phone takes the height from the picture and not from the button.
  animation: {
    flexShrink: 1,
    width: deviceWidth,
    height: deviceWidth * 0.8,
    marginVertical: isSmallScreen ? 0 : scaleSizeByHeight(32),
  },
  bottom: {gap: scaleSize(12), paddingHorizontal: scaleSize(24)},
  trialBottom: {marginTop: scaleSizeByHeight(24)},
  button: {marginTop: scaleSize(12)},
});
