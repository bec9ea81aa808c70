import {showSomethingWentWrongAlert} from '@/components/alerts';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import {PartnerInvitation} from '@/screens/partners/PartnerInvitation';
import {useInviter} from '@/screens/partners/useInviter';
import {acceptInvitation, declineInvitation} from '@/services/partners/partnerInvitation';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';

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
      <PartnerInvitation inviter={inviter} accept={accept} decline={decline} />
    </QuestionScreenContainer>
  );
};
