/*
 * Renders a row with a plus icon in place of a photo; pressing it shares an invitation link
 * through `useAction`.
 */
import {Image} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {useAction} from '@/hooks/useAction';
import {shareInvitePartnerLink} from '@/navigation/links/shareInvitePartnerLink';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {PartnerRow, partnerPhoto} from './PartnerRow';

export const PartnerInviteListItem = () => {
  // The click is recorded before sharing starts, so it counts even if the share is then cancelled
  // or fails.
  const share = useAction(() => {
    Redevu.trackEvent(RedevuEvents.ProfileManagePartnersClickInviteMore);
    return shareInvitePartnerLink();
  });
  return (
    <PartnerRow
      picture={<Image source={images.plusIconRound()} style={partnerPhoto} />}
      onPress={() => share.run()}
    >
      <LabelText text={strings['manage-partners-invite-more']} />
    </PartnerRow>
  );
};
