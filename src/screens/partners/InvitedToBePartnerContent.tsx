import {ScrollView, View} from 'react-native';
import type {User} from '@/api/adapters';
import {LabelText, TitleText} from '@/components/texts';
import {strings} from '@/resources/strings';
import {partnerStyles} from './partnerStyles';
import {PartnerListItem} from './rows/PartnerListItem';

type InvitedToBePartnerContentProps = {
  /** Who invites. */
  user: Pick<User, 'id'> & Partial<User>;
  disabledProfile?: boolean;
};

export const InvitedToBePartnerContent = ({
  user: {id, name = ''},
  disabledProfile,
}: InvitedToBePartnerContentProps) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={partnerStyles.content}>
    <TitleText text={strings.formatString(strings['invited-to-be-partner-title'], name)} />
    <LabelText text={strings['invited-to-be-partner-subtitle-1']} style={partnerStyles.text} />
    <PartnerListItem userId={String(id)} disabledProfile={disabledProfile} />
    <View style={partnerStyles.line} />
    <LabelText text={strings['invited-to-be-partner-subtitle-2']} style={partnerStyles.text} />
    <LabelText
      text={strings.formatString(strings['invited-to-be-partner-subtitle-3'], name)}
      style={partnerStyles.text}
    />
  </ScrollView>
);
