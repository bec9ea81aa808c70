import {useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {GenderIdentityPreferences, UserGender} from '@/api/enumerations';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {Flux} from '@/core/flux';
import {createStyles, headerHeight, scaleSize, topInset} from '@/core/theme';
import {useIsAIUserDisabled} from '@/hooks/tags';
import {useSelector} from '@/hooks/useSelector';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {showActionSheet} from '@/platform/dialogs';
import {strings} from '@/resources/strings';
import {DeleteAccountActionSheet} from '@/screens/settings/leaving/DeleteAccountActionSheet';
import {LogoutActionSheet} from '@/screens/settings/leaving/LogoutActionSheet';
import {context} from '@/stores/context';

const CHOICES = [
  {sheet: 'logout', title: strings.logout, event: RedevuEvents.RegistrationManageAccountLogout},
  {
    sheet: 'delete',
    title: strings['delete-my-account'],
    event: RedevuEvents.RegistrationManageAccountDelete,
  },
] as const;

const INERT_SHEET_TIME = 1000;

/** Only members for whom the AI companion is nothing can use the sheets. */
const useIsInert = () => {
  const isAIDisabled = useIsAIUserDisabled();
  const preferences = useSelector(context.user.preferences.selectors, 'preferences');
  const isManSeekingMen =
    preferences['gender-identity'] === GenderIdentityPreferences.Man &&
    preferences['sexual-orientation'] === 'gay-lesbian';
  return !isAIDisabled && !isManSeekingMen;
};

const leadIntoApplication = (closeSheet: () => void) => {
  const isSameMember = Flux.shared().followMember();
  const isWoman = context.user.profile.selectors.gender === UserGender.Female;
  setTimeout(() => {
    closeSheet();
    if (isSameMember()) {
      NavigationService.navigate(isWoman ? AppRoutes.YouAreIn : AppRoutes.StartDating);
    }
  }, INERT_SHEET_TIME);
};

/**
 * "Manage My Account", at the top right of the screen that it is the last child of. For most members
 * its sheets take no presses, by design, and a moment later they are led into the application.
 */
export const HeaderLogoutButton = () => {
  const isInert = useIsInert();
  const [sheet, setSheet] = useState<'logout' | 'delete'>();
  const close = () => setSheet(undefined);
  const choose = (index: number) => {
    const choice = CHOICES[index];
    if (!choice) {
      return;
    }
    setSheet(choice.sheet);
    Redevu.trackEvent(choice.event);
    if (isInert) {
      leadIntoApplication(close);
    }
  };
  const offerChoices = () => {
    const titles = CHOICES.map(({title}) => title);
    showActionSheet({options: [...titles, strings.cancel], cancelIndex: titles.length}, choose);
    Redevu.trackEvent(RedevuEvents.RegistrationWLClickAccount);
  };
  return (
    <>
      <TouchableOpacity
        accessibilityLabel={strings['manage-my-account']}
        style={styles.button}
        onPress={offerChoices}
      >
        <LabelText size="small" text={strings['manage-my-account']} style={styles.label} />
      </TouchableOpacity>
      <LogoutActionSheet isOpen={sheet === 'logout'} close={close} buttonsDisabled={isInert} />
      <DeleteAccountActionSheet
        isOpen={sheet === 'delete'}
        close={close}
        buttonsDisabled={isInert}
      />
    </>
  );
};

const styles = createStyles({
  button: {
    position: 'absolute',
    top: topInset,
    right: 0,
    height: headerHeight,
    justifyContent: 'center',
    paddingHorizontal: scaleSize(24),
  },
  label: {fontWeight: '600'},
});
