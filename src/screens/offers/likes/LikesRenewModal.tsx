import {Redevu, RedevuEvents} from '@/analytics';
import {scaleSizeByHeight} from '@/core/theme';
import {getIsPremiumWithoutVoziz, getIsSubscriber} from '@/hooks/tags';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {offerVoziz} from '@/services/purchases/offerVoziz';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {OfferModal} from '../OfferModal';
import {useLikesOffer} from './useLikesOffer';

const reason = PaymentReason.Like;

/** Out of likes and short of Voziz. It spends none: the opener buys the likes once they are there. */
export const LikesRenewModal = ({route, navigation}: ScreenProps<'LikesRenewModal'>) => {
  const {onSuccess, onCancelOrError} = route.params;
  const {subtitle, isLoading, canAfford, end} = useLikesOffer({
    text: 'likes-renew-modal-subtitle',
    showEvent: RedevuEvents.OutOfLikesShowpage,
    backEvent: RedevuEvents.OutOfLikesClickBack,
    onCancelOrError,
  });
  const buttonTitle = strings['get-likes-for-voziz'];

  const getVoziz = () => {
    if (canAfford()) {
      end.close(onSuccess);
    } else if (getIsPremiumWithoutVoziz() && !getIsSubscriber()) {
      // The offer stays beneath the shop, so only leaving the offer itself is a cancel.
      offerVoziz({reason, onSuccess: () => end.answerLate(onSuccess)});
    } else {
      offerVoziz({reason, onSuccess, onCancelOrError}, navigation.replace);
    }
    Redevu.trackEventLazy(RedevuEvents.BuyVozizClickNext, {
      value: buttonTitle,
      previous_page: route.name,
    });
    Redevu.trackEventLazy(RedevuEvents.OutOfLikesClickNext);
  };

  return (
    <OfferModal
      image={images.likesRenewIcon()}
      imageSize={{width: scaleSizeByHeight(228), height: scaleSizeByHeight(215)}}
      title={strings['likes-renew-modal-title']}
      subtitle={subtitle}
      buttonTitle={buttonTitle}
      isBusy={isLoading}
      onPress={getVoziz}
    />
  );
};
