import {RedevuEvents} from '@/analytics';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {getUserPronounObjective} from '@/stores/profile/formatters';
import {PopularAvatar} from './PopularAvatar';
import {PremiumFeatureModal} from './PremiumFeatureModal';

const events = {
  show: RedevuEvents.ConnectWithPopularShowpage,
  back: RedevuEvents.ConnectWithPopularClickBack,
  next: RedevuEvents.ConnectWithPopularClickNext,
};

export const ConnectWithPopularUsersModal = ({
  route,
}: ScreenProps<'ConnectWithPopularUsersModal'>) => {
  const {name = '', genderIdentity, thumbnail} = route.params;
  return (
    <PremiumFeatureModal
      isBlack
      reason={PaymentReason.LikePopular}
      events={events}
      picture={<PopularAvatar thumbnail={thumbnail} genderIdentity={genderIdentity} />}
      title={strings['connect-with-popular-users-modal-title']}
      subtitle={strings.formatString(
        strings['connect-with-popular-users-modal-subtitle-with-name'],
        name,
        getUserPronounObjective(genderIdentity),
      )}
      buttonTitle={strings['connect-with-popular-users-modal-get-premium']}
    />
  );
};
