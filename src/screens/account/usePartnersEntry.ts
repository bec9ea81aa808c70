import {useSelector} from '@/hooks/useSelector';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

/** The way to the member's partners: any invitation, accepted or not, is something to manage. */
export const usePartnersEntry = () => {
  const hasCodes = useSelector(context.benefits.selectors, 'partnerInviteCodes').length > 0;
  return {
    hasCodes,
    title: hasCodes
      ? strings['account-screen-manage-partners-item']
      : strings['account-screen-add-partner-item'],
    open: () =>
      NavigationService.navigate(hasCodes ? AppRoutes.ManagePartners : AppRoutes.AddNewPartner, {}),
  };
};
