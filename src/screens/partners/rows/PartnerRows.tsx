/*
 * Turns each invitation into a row: with a `userId` it shows that person, without one it shows a
 * waiting invitation. `code` is also the React key, so it must be unique within `invites`.
 */
import {View} from 'react-native';
import type {ServerInvite} from '@/api/records';
import type {PartnerPlace} from '../partnerPlace';
import {partnerStyles} from '../partnerStyles';
import {PartnerListItem} from './PartnerListItem';
import {PartnerWaitingListItem} from './PartnerWaitingListItem';

type PartnerRowsProps = {
  invites: ServerInvite[];
  place: PartnerPlace;
  disabledProfile?: boolean;
  /**
   * Reaches only the rows of people; a waiting row removes its own invitation.
   */
  onDeletePress: (userIds: string[], names: string[]) => void;
};

/** The member's partners, and the invitations that nobody has accepted yet. */
export const PartnerRows = ({invites, place, ...ofPartner}: PartnerRowsProps) =>
  invites.map(({code, userId}, index) => (
    <View key={code} style={index > 0 && partnerStyles.line}>
      {userId ? (
        <PartnerListItem userId={userId} {...ofPartner} />
      ) : (
        <PartnerWaitingListItem code={code} place={place} />
      )}
    </View>
  ));
