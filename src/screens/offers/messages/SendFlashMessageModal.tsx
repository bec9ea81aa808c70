import {scaleSizeByHeight} from '@/core/theme';
import {
  useFlashMessageBenefitPackage,
  useIsVozizBalanceKnown,
  useVozizBalance,
} from '@/hooks/benefits';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {NavigationService} from '@/navigation/NavigationService';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {offerVoziz} from '@/services/purchases/offerVoziz';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {OfferModal} from '../OfferModal';

/** Tells what a message without a match costs, and opens the chat once the Voziz are there. */
export const SendFlashMessageModal = ({route}: ScreenProps<'SendFlashMessageModal'>) => {
  const {id = '', name = '', isChatModal} = route.params;
  const {price} = useFlashMessageBenefitPackage();
  const balance = useVozizBalance();
  const isBalanceKnown = useIsVozizBalanceKnown();

  const {isOpen} = useScreenEnd();
  const openChat = () => {
    // A link may have swept the offer away, together with the purchase above it.
    if (isOpen()) {
      NavigationService.navigate('Chat', {id, isFlashMessage: true, isModal: isChatModal});
    }
  };

  const send = () => {
    if (price !== undefined && balance >= price) {
      openChat();
    } else {
      offerVoziz({reason: PaymentReason.FlashMessage, onSuccess: openChat});
    }
  };

  return (
    <OfferModal
      isBlack
      image={images.flashMessageModalImage()}
      imageSize={{width: scaleSizeByHeight(200), height: scaleSizeByHeight(166)}}
      title={strings['send-flash-message-modal-title']}
      subtitle={[
        strings.formatString(strings['send-flash-message-modal-subtitle'], name, price ?? '…'),
        strings.formatString(strings['send-flash-message-modal-subtitle-2'], name),
      ]}
      buttonTitle={strings['send-flash-message-modal-button-title']}
      // The start asks for the packages until they come.
      isBusy={price === undefined || !isBalanceKnown}
      onPress={send}
    />
  );
};
