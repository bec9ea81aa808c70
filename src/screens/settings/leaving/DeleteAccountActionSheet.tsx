import {Redevu, RedevuEvents} from '@/analytics';
import {strings} from '@/resources/strings';
import {ConfirmationSheet, type SheetProps} from '../ConfirmationSheet';
import {useLogout} from './useLogout';

export const DeleteAccountActionSheet = (props: SheetProps) => {
  const {logout, deleteAndLogout} = useLogout();
  const logOutInstead = () => {
    Redevu.trackEvent(RedevuEvents.Logout);
    logout();
  };
  const confirm = () => {
    Redevu.trackEvent(RedevuEvents.DeleteProfile);
    deleteAndLogout();
  };
  return (
    <ConfirmationSheet
      {...props}
      title={strings['delete-my-account-title']}
      paragraphs={[
        strings['delete-my-account-description-1'],
        strings['delete-my-account-description-2'],
      ]}
      buttons={[
        {title: strings['logout-instead'], isSecondary: true, onPress: logOutInstead},
        {title: strings.cancel, isSecondary: true},
        {title: strings['delete-my-account'], onPress: confirm},
      ]}
    />
  );
};
