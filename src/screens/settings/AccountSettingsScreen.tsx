import {ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {BenefitCodeType} from '@/api/enumerations';
import {Button, TouchableOpacity} from '@/components/buttons';
import {ToggleSwitch} from '@/components/inputs';
import {LabelText} from '@/components/texts';
import {appTheme, bottomInset, createStyles, scaleSize} from '@/core/theme';
import {useIsSubscriber} from '@/hooks/tags';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {TextPage} from '@/screens/account/TextPage';
import {context} from '@/stores/context';
import {useHideSwitch} from './hiding/useHideSwitch';
import {useLogout} from './leaving/useLogout';

/** A member who wants to go is offered a free week, once. */
const useCanGetFreeWeek = () => {
  const isSubscriber = useIsSubscriber();
  const codes = useSelector(context.benefits.selectors, 'benefitCodes');
  return !isSubscriber && !codes?.some(({type}) => type === BenefitCodeType.SevenDaysSubscription);
};

export const AccountSettingsScreen = ({navigation}: ScreenProps<'AccountSettings'>) => {
  const email = useSelector(context.identity.selectors, 'email');
  const canGetFreeWeek = useCanGetFreeWeek();
  const {isOn, toggle} = useHideSwitch();
  const {logout, isLeaving} = useLogout();
  useOnFocus(() => Redevu.trackEvent(RedevuEvents.ProfileAccountShowPage));

  const logOut = () => {
    Redevu.trackEvent(RedevuEvents.Logout);
    logout();
  };
  const beginDeletion = () => {
    navigation.navigate(canGetFreeWeek ? 'FreePremiumBeforeDelete' : 'DeleteAccountOptions');
    Redevu.trackEvent(RedevuEvents.AccountClickDelete);
  };

  const deleteLabel = strings['account-settings-screen-delete-account'];
  const hideLabel = strings['account-settings-screen-hide-toggle-title'];
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <TextPage title={strings['account-settings-screen-title']} paragraphs={[]}>
        <View style={styles.hiding}>
          <View style={styles.row}>
            <LabelText text={hideLabel} style={styles.label} />
            <ToggleSwitch
              accessibilityLabel={hideLabel}
              isOn={isOn}
              offColor={appTheme.$frenchGray}
              circleColor={appTheme.$white}
              onToggle={toggle}
            />
          </View>
          <LabelText
            size="small"
            type="info"
            text={strings['account-settings-screen-hide-toggle-subtitle']}
          />
        </View>
        <LabelText text={strings['account-settings-screen-subtitle']} />
        {Boolean(email) && <LabelText text={email} style={styles.email} />}
        <Button
          title={strings['account-settings-screen-log-out']}
          loading={isLeaving}
          disabled={isLeaving}
          onPress={logOut}
        />
        <TouchableOpacity
          accessibilityLabel={deleteLabel}
          style={styles.deletion}
          onPress={beginDeletion}
        >
          <LabelText size="small" type="info" text={deleteLabel} />
        </TouchableOpacity>
      </TextPage>
    </ScrollView>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  content: {flexGrow: 1, paddingBottom: bottomInset + scaleSize(12)},
  hiding: {
    gap: scaleSize(8),
    paddingTop: scaleSize(8),
    paddingBottom: scaleSize(20),
    borderBottomWidth: 1,
    borderBottomColor: '$frenchLilacLight',
  },
  row: {flexDirection: 'row', alignItems: 'center'},
  label: {flex: 1},
  email: {marginVertical: scaleSize(8), fontWeight: '600', textAlign: 'center'},
  deletion: {alignSelf: 'center', marginTop: 'auto', padding: scaleSize(12)},
});
