import {ScrollView, View} from 'react-native';
import type {ServerInvite} from '@/api/records';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';
import {partnerStyles} from './partnerStyles';
import {PartnerInviteListItem} from './rows/PartnerInviteListItem';
import {PartnerRows} from './rows/PartnerRows';

type ManagePartnersContentProps = {
  partnerInviteCodes: ServerInvite[];
  onDeletePress: (userIds: string[], names: string[]) => void;
};

export const ManagePartnersContent = ({
  partnerInviteCodes,
  onDeletePress,
}: ManagePartnersContentProps) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    contentContainerStyle={[partnerStyles.content, styles.content]}
  >
    <TitleText size="extraLarge" text={strings['manage-partners-title']} />
    <LabelText text={strings['manage-partners-subtitle-1']} style={partnerStyles.text} />
    <LabelText text={strings['manage-partners-subtitle-2']} style={partnerStyles.text} />
    <PartnerRows invites={partnerInviteCodes} place="manage" onDeletePress={onDeletePress} />
    <View style={partnerStyles.line} />
    <PartnerInviteListItem />
  </ScrollView>
);

// The last row stays clear of the phone's lower bar.
const styles = createStyles({content: {paddingBottom: scaleSizeByHeight(48)}});
