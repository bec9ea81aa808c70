import {Redevu, RedevuEvents} from '@/analytics';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {scaleSizeByHeight} from '@/core/theme';
import {useFollowUpBenefitPackage} from '@/hooks/benefits';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {offerVoziz} from '@/services/purchases/offerVoziz';
import {PaymentReason} from '@/services/purchases/paymentReasons';

/** Why a follow-up came back: the member waits for an answer, or buys Voziz. */
export const WaitForAnswerModal = ({route, navigation}: ScreenProps<'WaitForAnswerModal'>) => {
  const {name, onComplete} = route.params ?? {};
  const {price} = useFollowUpBenefitPackage();
  const title = strings.formatString(strings['wait-for-answer-modal-title'], name || 'User');
  const tracked = {value: title, previous_page: 'WaitForAnswerModal'};

  useOnFocus(() => {
    Redevu.trackEventLazy(RedevuEvents.BuyVozizShowpage, tracked);
    return onComplete;
  });

  const getVoziz = () => {
    // The button acts a moment after its press, when the modal may have been closed.
    if (!navigation.isFocused()) {
      return;
    }
    offerVoziz({reason: PaymentReason.FollowUp}, navigation.replace);
    Redevu.trackEventLazy(RedevuEvents.BuyVozizClickNext, tracked);
  };

  const reasons = [
    strings['wait-for-answer-modal-subtitle-1'],
    strings.formatString(strings['wait-for-answer-modal-subtitle-2'], price ?? ''),
  ];
  return (
    <NoticeModal
      image={images.waitForAnswerFemale()}
      imageSize={{width: scaleSizeByHeight(217), height: scaleSizeByHeight(227)}}
      title={title}
      subtitle={reasons.join('\n\n')}
      buttonTitle={strings['get-voziz']}
      onPress={getVoziz}
    />
  );
};
