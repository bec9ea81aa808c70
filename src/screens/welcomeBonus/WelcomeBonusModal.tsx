import {useEffect} from 'react';
import {Image} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {UserTagType} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {
  acceptWelcomeBonus,
  declineWelcomeBonus,
  inviteToDraw,
} from '@/services/dailyDrop/welcomeBonus';
import {context} from '@/stores/context';

const USUAL_AMOUNT = 10;

/** A student's welcome money, to be claimed or declined for good. */
export const WelcomeBonusModal = ({route, navigation}: ScreenProps<'WelcomeBonusModal'>) => {
  const onComplete = route.params?.onComplete;
  const name = useSelector(context.user.profile.selectors, 'name') ?? '';
  const value = useDailyDropConfig().welcomeBonusAmount ?? USUAL_AMOUNT;

  useDisabledBackButton();
  useEffect(() => Redevu.trackEvent(RedevuEvents.WelcomeMoneyBonusPopupShown, {value}), [value]);

  const screen = useScreenEnd(() => {
    declineWelcomeBonus();
    onComplete?.();
    Redevu.trackEvent(RedevuEvents.WelcomeMoneyBonusPopupClose, {value});
  });

  const claim = useAction(
    async () => {
      if (!navigation.isFocused()) {
        return;
      }
      Redevu.trackEvent(RedevuEvents.WelcomeMoneyBonusPopupClickNext, {value});
      if (context.user.tags.selectors.tags.includes(UserTagType.EmailConfirmed)) {
        await acceptWelcomeBonus();
        // It stays until the invitation opens, which could otherwise come over the next popup.
        await inviteToDraw();
        screen.close(onComplete);
      } else {
        // In one step, so that no other popup slips in between.
        navigation.replace('DailyDropConfirmEmail', {isFromWelcomeBonusScreen: true, onComplete});
      }
    },
    () => showSomethingWentWrongAlert(),
  );

  return (
    <NoticeModal
      picture={<Image source={images.welcomeBonusModal()} style={styles.picture} />}
      title={strings.formatString(strings['welcome-bonus-modal-title'], name)}
      subtitle={[
        strings.formatString(strings['welcome-bonus-modal-subtitle-1'], value || ''),
        strings['welcome-bonus-modal-subtitle-2'],
      ]}
      buttonTitle={strings['welcome-bonus-modal-button']}
      style={styles.card}
      isBusy={claim.isRunning}
      onPress={() => claim.run()}
    />
  );
};

const CARD_WIDTH = deviceWidth - 2 * scaleSize(16);

const styles = createStyles({
  card: {width: CARD_WIDTH, paddingTop: 0, overflow: 'hidden'},
  picture: {width: CARD_WIDTH, height: CARD_WIDTH / 1.59},
});
