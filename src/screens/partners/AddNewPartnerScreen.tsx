import {RedevuEvents} from '@/analytics';
import {EditorScreen} from '@/components/editor';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {AddNewPartnerButtons} from './AddNewPartnerButtons';
import {AddNewPartnerContent} from './AddNewPartnerContent';
import {DeletePartnerActionSheet} from './DeletePartnerActionSheet';
import {usePartnersScreen} from './usePartnersScreen';

/** Invites partners, until the first one has accepted. */
export const AddNewPartnerScreen = () => {
  const codes = useSelector(context.benefits.selectors, 'partnerInviteCodes');
  const {sheet, leave, askToDelete} = usePartnersScreen({
    showEvent: RedevuEvents.ProfileAddPartnersShowPage,
    deleteEvent: RedevuEvents.ProfileAddPartnersClickDelete,
    givesWayTo: codes.some(({userId}) => userId) ? 'ManagePartners' : undefined,
  });
  return (
    <EditorScreen onBack={() => leave(RedevuEvents.ProfileAddPartnersClickBack)} isCard>
      <AddNewPartnerContent
        partnerInviteCodes={codes}
        place="profile"
        onDeletePress={askToDelete}
      />
      <AddNewPartnerButtons
        hasInvited={codes.length > 0}
        shareEvent={RedevuEvents.ProfileAddPartnersClickShare}
        shareAgainEvent={RedevuEvents.ProfileAddPartnersClickShareAgain}
        onContinue={() => leave(RedevuEvents.ProfileAddPartnersClickContinue)}
      />
      <DeletePartnerActionSheet ref={sheet} />
    </EditorScreen>
  );
};
