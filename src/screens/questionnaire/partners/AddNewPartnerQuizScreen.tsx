import {useRef} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {useDisabledBackButton} from '@/hooks/focus';
import {useSelector} from '@/hooks/useSelector';
import {AddNewPartnerButtons} from '@/screens/partners/AddNewPartnerButtons';
import {AddNewPartnerContent} from '@/screens/partners/AddNewPartnerContent';
import {
  DeletePartnerActionSheet,
  type DeletePartnerSheet,
} from '@/screens/partners/DeletePartnerActionSheet';
import {context} from '@/stores/context';
import {routeToStepNumber} from '../flow/stepEvents';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';

/** Who has a partner can invite them to Orvel. */
export const AddNewPartnerQuizScreen = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const sheet = useRef<DeletePartnerSheet>(null);
  const codes = useSelector(context.benefits.selectors, 'partnerInviteCodes');

  const askToDelete = (userIds: string[], names: string[]) => {
    sheet.current?.present({userIds, names, place: 'onboarding'});
    Redevu.trackEvent(RedevuEvents.RegistrationAddPartnersClickDelete, {
      user_id: userIds[0],
      step: routeToStepNumber.AddNewPartner,
    });
  };
  return (
    <QuestionScreenContainer>
      <AddNewPartnerContent
        partnerInviteCodes={codes}
        place="onboarding"
        onDeletePress={askToDelete}
      />
      <AddNewPartnerButtons
        hasInvited={codes.length > 0}
        shareEvent={RedevuEvents.RegistrationAddPartnersClickShare}
        shareAgainEvent={RedevuEvents.RegistrationAddPartnersClickShareAgain}
        onContinue={() => route.params?.onComplete?.(navigation, route.name)}
      />
      <DeletePartnerActionSheet ref={sheet} />
    </QuestionScreenContainer>
  );
};
