import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {InviteCodeType} from '@/api/enumerations';
import {Button} from '@/components/buttons';
import {ActivityIndicator} from '@/components/indicators';
import {finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {createStyles} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useDisabledBackButton} from '@/hooks/focus';
import {useUser} from '@/hooks/useUser';
import {strings} from '@/resources/strings';
import {InvitedToBePartnerContent} from '@/screens/partners/InvitedToBePartnerContent';
import {
  type PartnerInviteData,
  PartnerInviteLinkChecker,
} from '@/services/partners/PartnerInviteLinkChecker';
import {context} from '@/stores/context';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';
import {partnerButtons} from './AddNewPartnerQuizScreen';

const readInvitation = (): Promise<PartnerInviteData> =>
  PartnerInviteLinkChecker.shared()
    .readAsync()
    .then(
      data => data ?? {},
      () => ({}),
    );

const noteAnswer = async (answer: PartnerInviteData) => {
  const invitation = await readInvitation();
  await PartnerInviteLinkChecker.shared()
    .write({...invitation, ...answer})
    .catch(logFailure('Answering an invitation'));
};

/** The member may have accepted before and have come back. */
const endPartnership = async ({userId = '', code = ''}: PartnerInviteData) => {
  const {actions} = context.benefits;
  const {partners} = context.user.profile.selectors;
  if (partners?.some(partner => partner.userId === userId)) {
    const link = {type: InviteCodeType.Partner, attendeeId: userId, code};
    await finished(done => actions.deleteInviteCodeForUser(link, done)).catch(
      logFailure('Answering an invitation'),
    );
    actions.getPartnerInviteCodes();
  }
};

/** A link has brought an invitation by somebody who wants to be the member's partner. */
export const InvitedToBePartnerQuizScreen = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const [inviterId, setInviterId] = useState('');
  const {isLoading, user} = useUser(inviterId, inviterId === '');

  const leave = (skip?: boolean) =>
    route.params?.onComplete?.(navigation, route.name, undefined, skip);

  const start = useEffectEvent(({userId}: PartnerInviteData) => {
    if (userId) {
      withLayoutAnimation(setInviterId)(userId);
    } else {
      // It was withdrawn meanwhile. No way leads on from an invitation that is not there.
      noteAnswer({declined: true}).then(() => leave(true));
    }
  });
  useEffect(() => {
    readInvitation().then(data => start(data));
  }, []);

  const accept = async () => {
    const {code} = await readInvitation();
    if (code) {
      await finished(done => context.benefits.actions.applyPartnerInviteCode({code}, done)).catch(
        logFailure('Answering an invitation'),
      );
      await noteAnswer({accepted: true});
      leave();
    }
  };
  const decline = async () => {
    await endPartnership(await readInvitation());
    await noteAnswer({declined: true});
    leave(true);
    QuizFillingHelper.trackQuizRouteSkip(route.name);
  };

  return (
    <QuestionScreenContainer>
      {inviterId === '' || isLoading || !user.id ? (
        <View style={styles.waiting}>
          {(inviterId === '' || isLoading) && <ActivityIndicator size="large" />}
        </View>
      ) : (
        <>
          <InvitedToBePartnerContent user={user} disabledProfile />
          <View style={partnerButtons.buttons}>
            <Button title={strings['invited-to-be-partner-accept']} onPress={accept} />
            <Button
              type="stroke"
              title={strings['invited-to-be-partner-decline']}
              onPress={decline}
            />
          </View>
        </>
      )}
    </QuestionScreenContainer>
  );
};

const styles = createStyles({waiting: {flex: 1, alignItems: 'center', justifyContent: 'center'}});
