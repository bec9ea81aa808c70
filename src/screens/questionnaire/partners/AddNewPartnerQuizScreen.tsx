import {useRef, useState} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import {useSelector} from '@/hooks/useSelector';
import {shareInvitePartnerLink} from '@/navigation/links/shareInvitePartnerLink';
import {strings} from '@/resources/strings';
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
  const hasInvited = codes.length > 0;

  const [hadInvited, setHadInvited] = useState(hasInvited);
  if (hadInvited !== hasInvited) {
    setHadInvited(hasInvited);
    withLayoutAnimation(undefined);
  }
  const share = useAction(() => {
    Redevu.trackEvent(
      hasInvited
        ? RedevuEvents.RegistrationAddPartnersClickShareAgain
        : RedevuEvents.RegistrationAddPartnersClickShare,
    );
    return shareInvitePartnerLink();
  });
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
      <View style={partnerButtons.buttons}>
        <Button
          type={hasInvited ? 'stroke' : 'default'}
          title={
            hasInvited
              ? strings['add-new-partner-share-again-title']
              : strings['add-new-partner-share-title']
          }
          loading={share.isRunning}
          onPress={() => share.run()}
        />
        {hasInvited && (
          <Button
            title={strings.continue}
            onPress={() => route.params?.onComplete?.(navigation, route.name)}
          />
        )}
      </View>
      <DeletePartnerActionSheet ref={sheet} />
    </QuestionScreenContainer>
  );
};

export const partnerButtons = createStyles({
  buttons: {
    gap: scaleSize(16),
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(48),
  },
});
