import {useEffect, useState} from 'react';
import {Image} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {createStyles, scaleSize} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useVozizBalance} from '@/hooks/benefits';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {
  RatingCollectorService,
  TriggerRatingCollectionPlace,
} from '@/services/rating/RatingCollectorService';
import {OfferModal} from '../OfferModal';
import {BoostProfileModalState} from './BoostProfileModalState';
import {useBoostOffer} from './useBoostOffer';

const {Boost, Boosted} = BoostProfileModalState;

const offerTexts = (price?: number) => ({
  title: strings['boost-profile-modal-title'],
  subtitle: strings.formatString(strings['boost-profile-modal-subtitle'], price ?? ''),
  buttonTitle: strings['boost-profile-modal-button'],
});

const confirmationTexts = (balance: number) => ({
  title: strings['boost-profile-modal-title-boosted'],
  subtitle: [
    strings['boost-profile-modal-subtitle-boosted'],
    ...(balance > 0
      ? [strings.formatString(strings['boost-profile-modal-subtitle-2-boosted'], balance)]
      : []),
  ],
  buttonTitle: strings['boost-profile-modal-button-boosted'],
});

/** Offers a boost, and turns into its confirmation once it is on. */
export const BoostProfileModal = ({route, navigation}: ScreenProps<'BoostProfileModal'>) => {
  const [hasBoosted, setBoosted] = useState(false);
  const isOn = hasBoosted || route.params.screenState === Boosted;
  const screenState = isOn ? Boosted : Boost;
  const balance = useVozizBalance();
  const {image, price, boost, isBusy} = useBoostOffer('boostProfile', () =>
    withLayoutAnimation(setBoosted)(true),
  );

  useEffect(() => {
    Redevu.trackEventLazy(RedevuEvents.BoostProfileModalShowpage, {screenState});
  }, [screenState]);

  const goOn = () => {
    if (isOn) {
      RatingCollectorService.shared().triggerRateAppModal(
        TriggerRatingCollectionPlace.BoostProfile,
      );
      closeScreen(navigation);
    } else {
      boost();
    }
    Redevu.trackEventLazy(RedevuEvents.BoostProfileModalClickNext, {screenState});
  };

  return (
    <OfferModal
      {...(isOn ? confirmationTexts(balance) : offerTexts(price))}
      picture={<Image source={image} style={styles.picture} />}
      isBusy={isBusy && !isOn}
      style={styles.card}
      onPress={goOn}
      onClose={() => Redevu.trackEventLazy(RedevuEvents.BoostProfileModalClickBack, {screenState})}
    />
  );
};

const styles = createStyles({
  card: {backgroundColor: '$perfume'},
  // It is as wide as the card, padding included.
  picture: {width: scaleSize(343), height: scaleSize(224), marginHorizontal: scaleSize(-32)},
});
