import {View} from 'react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons';
import {ActivityIndicator} from '@/components/indicators';
import {createStyles} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import {strings} from '@/resources/strings';
import {InvitedToBePartnerContent} from '@/screens/partners/InvitedToBePartnerContent';
import {acceptInvitation, declineInvitation} from '@/services/partners/partnerInvitation';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';
import {partnerButtons} from './AddNewPartnerQuizScreen';
import {useInviter} from './useInviter';

const sayItFailed = () => showSomethingWentWrongAlert();

/** A link has brought an invitation by somebody who wants to be the member's partner. */
export const InvitedToBePartnerQuizScreen = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const leave = (skip: boolean) => {
    // The member may have gone back while the server was asked, and have come to this step anew.
    if (navigation.getState().routes.some(({key}) => key === route.key)) {
      route.params?.onComplete?.(navigation, route.name, undefined, skip);
    }
  };
  const inviter = useInviter(() => leave(true));

  const accept = useAction(async () => {
    const isLinked = await acceptInvitation();
    if (!isLinked) {
      sayItFailed();
    }
    leave(!isLinked);
  }, sayItFailed);
  const decline = useAction(async () => {
    await declineInvitation();
    leave(true);
    QuizFillingHelper.trackQuizRouteSkip(route.name);
  }, sayItFailed);

  return (
    <QuestionScreenContainer>
      {inviter ? (
        <>
          <InvitedToBePartnerContent user={inviter} disabledProfile />
          <View style={partnerButtons.buttons}>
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
      )}
    </QuestionScreenContainer>
  );
};

const styles = createStyles({waiting: {flex: 1, alignItems: 'center', justifyContent: 'center'}});
