import {showSomethingWentWrongAlert} from '@/components/alerts';
import {useBoostBenefitPackage} from '@/hooks/benefits';
import {useDisabledBackButton} from '@/hooks/focus';
import {useIdentifiesAsWoman, useIsWhiteListing} from '@/hooks/member';
import {useAction} from '@/hooks/useAction';
import {useBoostActions} from '@/hooks/useBoostActions';
import {images} from '@/resources/images';

type Pictures = 'boostProfile' | 'boostProfileAfterPremium';

/** What both boost modals show and do. A boost under way goes on when its modal is closed. */
export const useBoostOffer = (pictures: Pictures, onBoosted: () => void) => {
  const {price} = useBoostBenefitPackage();
  const isWoman = useIdentifiesAsWoman();
  const isWhiteListing = useIsWhiteListing();
  const {checkForVozizPurchaseAndActivateBoost} = useBoostActions();
  useDisabledBackButton();

  const {run: boost, isRunning: isBusy} = useAction(
    () =>
      new Promise<void>((resolve, reject) =>
        checkForVozizPurchaseAndActivateBoost(resolve, reject),
      ).then(onBoosted),
    showAlert => showAlert && showSomethingWentWrongAlert(),
  );

  const image =
    images[`${pictures}${isWoman ? 'Fem' : 'Mal'}${isWhiteListing ? 'WhiteListing' : ''}`]();
  return {image, price, boost, isBusy};
};
