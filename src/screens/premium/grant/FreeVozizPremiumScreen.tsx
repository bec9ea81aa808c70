/*
 * Chooses between two sets of artwork, texts and events by the gift in the route, and leaves the
 * drawing to `GiftPage`. The button and the cross both close the screen and differ only in the
 * event they report.
 */
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {GiftPage} from './GiftPage';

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

/**
 * 20 Voziz and 3 days name the 20 Voziz only; 0 and 1 give the singular title, while 0 and 0 give
 * the plural with 0.
 */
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
  // This must stay the same test as in `titleOf`, or the title would speak of one gift and the
  // button of the other.
  const gift = voziz > 0 ? VOZIZ : PREMIUM;

  useOnFocus(() => onComplete);
  // Both gifts are module constants, so a re-render keeps the same reference and the event is sent
  // again only if the kind changes.
  useEffect(() => Redevu.trackEventLazy(gift.shown), [gift]);

  const close = (event: RedevuEvents) =>
    closeScreen(navigation, () => Redevu.trackEventLazy(event));

  return (
    <GiftPage
      animation={gift.animation()}
      title={titleOf(voziz, premiumDays)}
      subtitle={strings['free-voziz-premium-subtitle']}
      buttonTitle={gift.button}
      onPress={() => close(gift.pressed)}
      onClose={() => close(gift.closed)}
    />
  );
};
