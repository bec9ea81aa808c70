import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {Button} from '@/components/buttons';
import {ActivityIndicator} from '@/components/indicators';
import {createStyles} from '@/core/theme';
import {strings} from '@/resources/strings';
import {InvitedToBePartnerContent} from './InvitedToBePartnerContent';
import {partnerStyles} from './partnerStyles';

type Answer = {run: () => void; isRunning?: boolean};

type PartnerInvitationProps = {
  /** Missing while they are being loaded. */
  inviter?: User;
  accept: Answer;
  decline: Answer;
};

/** An invitation and its two answers, of which one runs at a time. */
export const PartnerInvitation = ({inviter, accept, decline}: PartnerInvitationProps) =>
  inviter ? (
    <>
      <InvitedToBePartnerContent user={inviter} disabledProfile />
      <View style={partnerStyles.buttons}>
        <Button
          title={strings['invited-to-be-partner-accept']}
          loading={accept.isRunning}
          disabled={decline.isRunning}
          onPress={() => accept.run()}
        />
        <Button
          type="stroke"
          title={strings['invited-to-be-partner-decline']}
          loading={decline.isRunning}
          disabled={accept.isRunning}
          onPress={() => decline.run()}
        />
      </View>
    </>
  ) : (
    <View style={styles.waiting}>
      <ActivityIndicator size="large" />
    </View>
  );

const styles = createStyles({waiting: {flex: 1, alignItems: 'center', justifyContent: 'center'}});
