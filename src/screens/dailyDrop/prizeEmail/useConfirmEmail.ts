import {useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useNavigation, useRouteParams} from '@/hooks/navigation';
import {useAction} from '@/hooks/useAction';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {useSelector} from '@/hooks/useSelector';
import {backButton} from '@/platform/backButton';
import {claimPrize} from '@/services/dailyDrop/claimPrize';
import {goToDailyDropGameScreen} from '@/services/dailyDrop/routing';
import {
  acceptWelcomeBonus,
  declineWelcomeBonus,
  inviteToDraw,
} from '@/services/dailyDrop/welcomeBonus';
import {context} from '@/stores/context';
import {useFocusEvents} from '../useFocusEvents';

const EVENTS = {
  confirm: {
    shown: RedevuEvents.LotteryCheckEmailShowpage,
    closed: RedevuEvents.LotteryCheckEmailClose,
    next: RedevuEvents.LotteryCheckEmailClickNext,
  },
  confirmed: {
    shown: RedevuEvents.LotteryPrizeSentShowpage,
    closed: RedevuEvents.LotteryPrizeSentClose,
    next: RedevuEvents.LotteryPrizeSentClickNext,
  },
};

export const useConfirmEmail = () => {
  const navigation = useNavigation();
  const {isFromWelcomeBonusScreen: isBonus, onComplete} = useRouteParams<'DailyDropConfirmEmail'>();
  const email = useSelector(context.identity.selectors, 'email') ?? '';
  const [step, setStep] = useState<keyof typeof EVENTS>('confirm');
  const isConfirmed = step === 'confirmed';
  const {leave} = useFocusEvents(EVENTS[step]);

  // Only while it is on top: the update screen is left by the back button.
  useOnFocus(() => backButton.onPress(() => true));

  // Only closing it declines the bonus: a look into the mailbox or a phone call does not.
  const screen = useScreenEnd(() => {
    onComplete?.();
    if (isBonus) {
      (isConfirmed ? inviteToDraw : declineWelcomeBonus)();
    }
  });

  const confirm = async () => {
    await (isBonus ? acceptWelcomeBonus() : claimPrize());
    withLayoutAnimation(setStep)('confirmed');
  };
  const finish = async () => {
    leave();
    screen.answer(onComplete);
    await (isBonus ? inviteToDraw() : goToDailyDropGameScreen(screen.isOpen));
    screen.close();
  };
  const next = useAction(
    async () => {
      // A press is handed on late, when the member may have closed the screen.
      if (screen.isOpen()) {
        Redevu.trackEvent(EVENTS[step].next);
        await (isConfirmed ? finish() : confirm());
      }
    },
    () => showSomethingWentWrongAlert(),
  );

  return {
    email,
    isConfirmed,
    isBusy: next.isRunning,
    goOn: () => next.run(),
    changeEmail: () => {
      leave();
      navigation.navigate('DailyDropUpdateEmail');
      Redevu.trackEvent(RedevuEvents.LotteryCheckEmailClickChangeEmail);
    },
  };
};
