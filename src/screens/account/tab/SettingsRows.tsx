import {Redevu, RedevuEvents} from '@/analytics';
import {useIsAiUserHidden, useIsWhiteListing} from '@/hooks/member';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {usePartnersEntry} from '../usePartnersEntry';
import {AccountNavigationItem} from './AccountNavigationItem';

const open = (
  route: 'AccountSettings' | 'AIUsersSwitch' | 'ContactSupport',
  event: RedevuEvents,
) => {
  NavigationService.navigate(route, {});
  Redevu.trackEventLazy(event);
};

export const SettingsRows = () => {
  const isAiUserHidden = useIsAiUserHidden();
  const isWhiteListing = useIsWhiteListing();
  const partners = usePartnersEntry();
  const openPartners = () => {
    partners.open();
    Redevu.trackEventLazy(
      partners.hasCodes
        ? RedevuEvents.ProfileClickManagePartners
        : RedevuEvents.ProfileClickPairPartner,
    );
  };
  return (
    <>
      <AccountNavigationItem
        title={strings['account-screen-app-settings-item']}
        onPress={() => open(AppRoutes.AccountSettings, RedevuEvents.ProfileClickSettings)}
      />
      {!isAiUserHidden && (
        <AccountNavigationItem
          title={strings['account-screen-ai-users-item']}
          onPress={() => open(AppRoutes.AIUsersSwitch, RedevuEvents.ProfileClickAI)}
        />
      )}
      {!isWhiteListing && <AccountNavigationItem title={partners.title} onPress={openPartners} />}
      <AccountNavigationItem
        title={strings['account-screen-support-item']}
        onPress={() => open(AppRoutes.ContactSupport, RedevuEvents.ProfileClickSupport)}
      />
    </>
  );
};
