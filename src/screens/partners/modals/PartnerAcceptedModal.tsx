import {RedevuEvents} from '@/analytics';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {PartnershipModal} from './PartnershipModal';

/** For the member whose invitation was accepted. */
export const PartnerAcceptedModal = ({route}: ScreenProps<'PartnerAcceptedModal'>) => (
  <PartnershipModal
    userId={route.params?.userId}
    title={strings['partner-accepted-modal-title']}
    subtitle={strings['partner-accepted-modal-subtitle']}
    isPartnerFirst
    events={{
      shown: RedevuEvents.InviteFromPartnerAcceptedModalShown,
      pressed: RedevuEvents.InviteFromPartnerAcceptedModalClickNext,
      closed: RedevuEvents.InviteFromPartnerAcceptedModalClickClose,
    }}
  />
);
