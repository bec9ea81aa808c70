import {Redevu, RedevuEvents} from '@/analytics';
import {scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {buyWithVoziz} from '@/services/purchases/buyWithVoziz';
import {offerVoziz} from '@/services/purchases/offerVoziz';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {context} from '@/stores/context';
import {OfferModal} from '../OfferModal';
import {useLikesOffer} from './useLikesOffer';

/** Out of likes, with Voziz at hand: one press buys more. */
export const AddLikesModal = ({route}: ScreenProps<'AddLikesModal'>) => {
  const {onSuccess, onCancelOrError} = route.params;
  const {subtitle, isLoading, canAfford, end} = useLikesOffer({
    text: 'add-likes-modal-subtitle',
    showEvent: RedevuEvents.OutOfLikesAgainShowpage,
    backEvent: RedevuEvents.OutOfLikesAgainClickBack,
    onCancelOrError,
  });

  const {run: buyLikes} = useAction(
    async () => {
      await buyWithVoziz(context.benefits.selectors.likesBenefitId);
      if (end.isOpen()) {
        end.close(onSuccess);
      } else {
        context.shop.actions.fetchVozizBalance();
        end.answerLate(onSuccess);
      }
    },
    () => end.close(() => onCancelOrError?.(true)),
  );

  const goOn = () => {
    Redevu.trackEventLazy(RedevuEvents.OutOfLikesAgainClickNext);
    if (canAfford()) {
      buyLikes();
    } else {
      offerVoziz({reason: PaymentReason.Like, onSuccess: () => buyLikes()});
    }
  };

  return (
    <OfferModal
      image={images.outOfLikesIcon()}
      imageSize={{width: scaleSize(129), height: scaleSize(173)}}
      title={strings['add-likes-modal-title']}
      subtitle={subtitle}
      buttonTitle={strings['add-likes-modal-button']}
      isBusy={isLoading}
      onPress={goOn}
    />
  );
};
