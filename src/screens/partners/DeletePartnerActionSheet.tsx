import {type Ref, useImperativeHandle, useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {ActionSheet} from '@/components/sheets/ActionSheet';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {routeToStepNumber} from '@/screens/questionnaire/flow/stepEvents';
import {pendingCodes, removePartners} from '@/services/partners/removePartners';

export type DeletedPartners = {
  userIds: string[];
  /** In the same order. */
  names: string[];
  /** Also every invitation that nobody has accepted yet. */
  allCodes?: boolean;
  place?: 'onboarding' | 'profile';
};

export type DeletePartnerSheet = {
  present: (partners: DeletedPartners) => void;
  close: () => void;
};

const track = (isDeleted: boolean, {userIds, place}: DeletedPartners) => {
  if (place === 'onboarding') {
    Redevu.trackEvent(
      isDeleted
        ? RedevuEvents.RegistrationDeletePartnerClickDelete
        : RedevuEvents.RegistrationDeletePartnerClickCancel,
      {user_id: userIds[0], step: routeToStepNumber.AddNewPartner},
    );
  } else {
    Redevu.trackEvent(
      isDeleted
        ? RedevuEvents.ProfileDeletePartnerClickDelete
        : RedevuEvents.ProfileDeletePartnerClickCancel,
      {user_id: userIds},
    );
  }
};

const listed = (names: string[]) =>
  names.length > 1 ? `${names.slice(0, -1).join(', ')} and ${names.at(-1)}` : names[0] || 'User';

/** Asks before partners are removed. */
export const DeletePartnerActionSheet = ({ref}: {ref: Ref<DeletePartnerSheet>}) => {
  const [partners, setPartners] = useState<DeletedPartners>({userIds: [], names: []});
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({
    present: chosen => {
      setPartners(chosen);
      setOpen(true);
    },
    close,
  }));

  const choose = (isDeleted: boolean) => {
    if (isDeleted) {
      removePartners({userIds: partners.userIds, codes: partners.allCodes ? pendingCodes() : []});
    }
    close();
    track(isDeleted, partners);
  };
  const names = listed(partners.names);
  const areSeveral = partners.names.length > 1;
  return (
    <ActionSheet isOpen={isOpen} close={close} showHandle isBlurred>
      <TitleText
        size="small"
        text={strings.formatString(strings['delete-partner-sheet-title'], names)}
        style={styles.title}
      />
      <LabelText
        size="small"
        text={
          areSeveral
            ? strings['delete-partners-sheet-subtitle']
            : strings.formatString(strings['delete-partner-sheet-subtitle'], names)
        }
      />
      <Button
        type="stroke"
        title={strings.cancel}
        style={styles.cancel}
        onPress={() => choose(false)}
      />
      <Button
        title={
          areSeveral
            ? strings['delete-partners-sheet-button']
            : strings.formatString(strings['delete-partner-sheet-button'], names)
        }
        onPress={() => choose(true)}
      />
    </ActionSheet>
  );
};

const styles = createStyles({
  title: {marginRight: scaleSize(24), marginBottom: scaleSize(12)},
  cancel: {marginTop: scaleSize(24), marginBottom: scaleSize(16)},
});
