import {timer} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {untilMemberLeaves} from '@/core/flux';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {OfferModal} from '../OfferModal';
import {useShownEvent} from '../useShownEvent';
import {BoostProfileModalState} from './BoostProfileModalState';
import {useBoostOffer} from './useBoostOffer';

const AFTER_CLOSING = 300;

const confirmBoost = () =>
  timer(AFTER_CLOSING)
    .pipe(untilMemberLeaves())
    .subscribe(() =>
      NavigationService.navigate('BoostProfileModal', {
        screenState: BoostProfileModalState.Boosted,
      }),
    );

/** Offers a boost for the Voziz that have just come with premium. */
export const BoostProfileAfterPremiumModal = () => {
  const end = useScreenEnd();
  const {image, price, boost, isBusy} = useBoostOffer('boostProfileAfterPremium', () =>
    end.close(confirmBoost),
  );
  useShownEvent(RedevuEvents.BoostProfileModalAfterPremiumShowpage);

  const priceText = strings['boost-profile-after-premium-modal-subtitle-2'];
  return (
    <OfferModal
      isBlack
      image={image}
      imageSize={{width: scaleSizeByHeight(300), height: scaleSizeByHeight(224)}}
      title={strings['boost-profile-after-premium-modal-title']}
      subtitle={[
        strings['boost-profile-after-premium-modal-subtitle-1'],
        ...(price === undefined ? [] : [strings.formatString(priceText, price)]),
      ]}
      buttonTitle={strings['boost-profile-modal-button']}
      isBusy={isBusy}
      style={styles.card}
      onPress={() => {
        boost();
        Redevu.trackEventLazy(RedevuEvents.BoostProfileModalAfterPremiumClickNext);
      }}
      onClose={() => Redevu.trackEventLazy(RedevuEvents.BoostProfileModalAfterPremiumClickBack)}
    />
  );
};

const styles = createStyles({
  // The picture is wider than the text, and must not widen the card.
  card: {alignSelf: 'stretch'},
});
