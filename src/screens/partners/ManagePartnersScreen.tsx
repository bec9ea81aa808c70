import {RedevuEvents} from '@/analytics';
import {EditorScreen} from '@/components/editor';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {DeletePartnerActionSheet} from './DeletePartnerActionSheet';
import {ManagePartnersContent} from './ManagePartnersContent';
import {usePartnersScreen} from './usePartnersScreen';

/** The member's partners and open invitations, as long as there are any. */
export const ManagePartnersScreen = () => {
  const codes = useSelector(context.benefits.selectors, 'partnerInviteCodes');
  const {sheet, leave, askToDelete} = usePartnersScreen({
    showEvent: RedevuEvents.ProfileManagePartnersShowPage,
    deleteEvent: RedevuEvents.ProfileManagePartnersClickDelete,
    givesWayTo: codes.length === 0 ? 'AddNewPartner' : undefined,
  });
  return (
    <EditorScreen onBack={() => leave(RedevuEvents.ProfileManagePartnersClickBack)} isCard>
      <ManagePartnersContent partnerInviteCodes={codes} onDeletePress={askToDelete} />
      <DeletePartnerActionSheet ref={sheet} />
    </EditorScreen>
  );
};
