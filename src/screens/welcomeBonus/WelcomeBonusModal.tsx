import {useEffect} from 'react';
import {Image} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {UserTagType, WelcomeBonusTag} from '@/api/enumerations';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {openDailyDropJoinScreen} from '@/services/dailyDrop/openDailyDropJoinScreen';
import {context} from '@/stores/context';

const USUAL_AMOUNT = 10;

/** A student's welcome money, to be claimed or declined for good. */
export const WelcomeBonusModal = ({route, navigation}: ScreenProps<'WelcomeBonusModal'>) => {
  const onComplete = route.params?.onComplete;
  const name = useSelector(context.user.profile.selectors, 'name') ?? '';
  const value = useDailyDropConfig().welcomeBonusAmount ?? USUAL_AMOUNT;
  const {actions, selectors} = context.user.tags;

  useDisabledBackButton();
  useEffect(() => Redevu.trackEvent(RedevuEvents.WelcomeMoneyBonusPopupShown, {value}), [value]);

  const claim = () => {
    if (!navigation.isFocused()) {
      return;
    }
    if (selectors.tags.includes(UserTagType.EmailConfirmed)) {
      navigation.pop();
      actions.applyUserWelcomeBonusTag(WelcomeBonusTag.Received, () => {
        onComplete?.();
        if (context.config.store.getState().dailyDropEnabled) {
          openDailyDropJoinScreen();
        }
      });
    } else {
      // In one step, so that no other popup slips in between.
      navigation.replace('DailyDropConfirmEmail', {isFromWelcomeBonusScreen: true, onComplete});
    }
    Redevu.trackEvent(RedevuEvents.WelcomeMoneyBonusPopupClickNext, {value});
  };

  const decline = () => {
    actions.applyUserWelcomeBonusTag(WelcomeBonusTag.Declined, () => onComplete?.());
    Redevu.trackEvent(RedevuEvents.WelcomeMoneyBonusPopupClose, {value});
  };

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
      onPress={claim}
      onClose={decline}
    />
  );
};

const CARD_WIDTH = deviceWidth - 2 * scaleSize(16);

const styles = createStyles({
  card: {width: CARD_WIDTH, paddingTop: 0, overflow: 'hidden'},
  picture: {width: CARD_WIDTH, height: CARD_WIDTH / 1.59},
});
