import {Redevu, RedevuEvents} from '@/analytics';
import {strings} from '@/resources/strings';
import {ConfirmationSheet, type SheetProps} from '../ConfirmationSheet';
import {useLogout} from './useLogout';

export const LogoutActionSheet = (props: SheetProps) => {
  const {logout} = useLogout();
  const confirm = () => {
    Redevu.trackEvent(RedevuEvents.Logout);
    logout();
  };
  return (
    <ConfirmationSheet
      {...props}
      title={strings.logout}
      paragraphs={[strings['logout-description']]}
      buttons={[
        {title: strings.logout, onPress: confirm},
        {title: strings.cancel, isSecondary: true},
      ]}
    />
  );
};
