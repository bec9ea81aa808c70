/*
 * Shows a gift page with the day's amount, an animation and a reminder, the last two drawn at
 * random once per mount. Mounting also reports the popup and stores the time of its display. Both
 * ways out go through `close`, which differs between them just in the event it sends.
 */
import {useEffect, useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useConfig} from '@/hooks/member';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {storeDisplayTime} from '@/services/premiumPopups/dailyVozizDisplay';
import {defaultVozizDaily} from '../premium/benefits/defaultVozizDaily';
import {GiftPage} from '../premium/grant/GiftPage';

const REMINDERS = [
  'Remember, those on Premium can chat and mingle with popular and active users.',
  'By the way, Premium subscription lets you see who viewed your profile.',
  "Friendly reminder: you’re Premium, you can check the 'Last Seen' status.",
  'Remember, on Premium you can see Read Status! How cool is that?',
  'Don’t forget, Premium lets you meet people from any city!',
  'By the way, 30 extra Likes per day is your Premium advantage!',
];

/**
 * `Math.random()` stays below 1, so the index stays below the length: of five choices, 0.99 gives
 * 4.95 and thus index 4. The list must not be empty, as the cast would hide an `undefined`.
 */
const anyOf = <T,>(choices: readonly T[]) =>
  choices[Math.floor(Math.random() * choices.length)] as T;

/**
 * `as const` keeps the numbers literal, so the compiler can check that each composed key exists in
 * `animations`.
 */
const getRandomAnimation = () => animations[`freeVoziz${anyOf([1, 2, 3, 4, 5] as const)}`]();
const getRandomSubtitle = () => anyOf(REMINDERS);

/** Tells a subscriber of the day's free Voziz. It credits nothing. */
export const DailyFreeVozizScreen = ({route, navigation}: ScreenProps<'DailyFreeVoziz'>) => {
  // The default steps in for a missing amount, while a configured 0 is kept.
  const amount = useConfig().vozizForPremiumDaily ?? defaultVozizDaily;
  // The function itself is passed, not its result, so React draws once and later renders keep the
  // choice.
  const [animation] = useState(getRandomAnimation);
  const [subtitle] = useState(getRandomSubtitle);

  // The callback does not call `onComplete`; it returns it to the hook.
  useOnFocus(() => route.params?.onComplete);
  // The empty dependencies tie the report and the stored time to the mount, so a return of the
  // focus does not repeat them.
  useEffect(() => {
    Redevu.trackEventLazy(RedevuEvents.DailyFreeVozizPopupShown);
    storeDisplayTime();
  }, []);

  const close = (event: RedevuEvents) => closeScreen(navigation, () => Redevu.trackEvent(event));

  return (
    <GiftPage
      animation={animation}
      title={strings.formatString(strings['daily-free-voziz-title'], amount)}
      subtitle={subtitle}
      buttonTitle={strings['daily-free-voziz-button-title']}
      onPress={() => close(RedevuEvents.DailyFreeVozizPopupClickNext)}
      onClose={() => close(RedevuEvents.DailyFreeVozizPopupClose)}
    />
  );
};
