import {RedevuEvents} from '@/analytics';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {PartnershipModal} from './PartnershipModal';

/** For the member who accepted an invitation. */
export const PartnersWithUserModal = ({route}: ScreenProps<'PartnersWithUserModal'>) => (
  <PartnershipModal
    userId={route.params?.userId}
    title={strings['partners-with-user-modal-title']}
    subtitle={strings['partners-with-user-modal-subtitle']}
    events={{
      shown: RedevuEvents.InviteToPartnerAcceptedModalShown,
      pressed: RedevuEvents.InviteToPartnerAcceptedModalClickNext,
      closed: RedevuEvents.InviteToPartnerAcceptedModalClickClose,
    }}
  />
);
