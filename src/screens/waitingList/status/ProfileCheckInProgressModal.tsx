import {Redevu, RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {scaleSize} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {useOnFocus} from '@/hooks/useOnFocus';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';

/** It reaches into the panel's padding. */
const IMAGE_SIZE = {
  width: scaleSize(310),
  height: scaleSize(260),
  marginHorizontal: scaleSize(-20),
};

const OWN = {
  title: strings['profile-check-in-progress-modal-title'],
  subtitle: strings['profile-check-in-progress-modal-subtitle'],
  buttonTitle: strings['continue-with-premium'],
  showEvent: RedevuEvents.WLInAppCheckInProgressShowPage,
  onClose: () => Redevu.trackEvent(RedevuEvents.WLInAppCheckInProgressClickClose),
  afterPress: () => {
    NavigationService.navigate(AppRoutes.BuyPremium, {reason: PaymentReason.WaitingListInApp});
    Redevu.trackEvent(RedevuEvents.WLInAppCheckInProgressClickPay);
  },
};

const trackOthersClosed = () => Redevu.trackEvent(RedevuEvents.LotteryPopupProfileUnderReviewClose);

const OTHERS = {
  title: strings['profile-check-in-progress-modal-title-not-my'],
  subtitle: strings['profile-check-in-progress-modal-subtitle-not-my'],
  buttonTitle: strings['got-it'],
  showEvent: RedevuEvents.LotteryPopupProfileUnderReviewShown,
  onClose: trackOthersClosed,
  afterPress: trackOthersClosed,
};

/** Moderators are still looking at a profile: the member's own, or somebody else's. */
export const ProfileCheckInProgressModal = ({
  navigation,
  route,
}: ScreenProps<'ProfileCheckInProgressModal'>) => {
  const {showEvent, afterPress, ...notice} = route.params.isNotMyProfile ? OTHERS : OWN;
  const image = useIsWhiteListing()
    ? images.profileCheckInProgressLightWhiteListing()
    : images.profileCheckInProgressLight();
  useOnFocus(() => {
    Redevu.trackEvent(showEvent);
  });
  return (
    <NoticeModal
      {...notice}
      image={image}
      imageSize={IMAGE_SIZE}
      onPress={() => closeScreen(navigation, afterPress)}
    />
  );
};
