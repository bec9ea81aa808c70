import {useState} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {
  showClearAccountActionSheet,
  showClearAccountAlert,
  showNotificationsOffAlert,
  showSomethingWentWrongAlert,
} from '@/components/alerts';
import {CheckboxView} from '@/components/answers/CheckboxView';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {useOnFocus} from '@/hooks/useOnFocus';
import {goToFeed} from '@/navigation/goToFeed';
import type {ScreenProps} from '@/navigation/types';
import {isAndroid} from '@/platform/device';
import {strings} from '@/resources/strings';
import {hideAccount, turnNotificationsOff} from '../hiding/accountHiding';
import {useLogout} from '../leaving/useLogout';
import {ClearActivityActionSheet} from './ClearActivityActionSheet';
import {clearActivity} from './clearActivity';
import {type DeleteOption, useDeleteOptions} from './useDeleteOptions';

const clear = () => {
  clearActivity();
  showClearAccountAlert(goToFeed);
};

/** Gentler ways than deleting the account, and the way on to it. */
export const DeleteAccountOptionsScreen = ({navigation}: ScreenProps<'DeleteAccountOptions'>) => {
  const {options, selected, choose} = useDeleteOptions();
  const {logout, isLeaving} = useLogout();
  const [isAsking, setAsking] = useState(false);
  const {run, isRunning} = useAction(
    async (request: () => Promise<void>, confirm: () => void) => {
      await request();
      if (navigation.isFocused()) {
        confirm();
      }
    },
    () => showSomethingWentWrongAlert(),
  );
  useOnFocus(() => Redevu.trackEvent(RedevuEvents.AccountDeleteOptionsShowPage));

  const actions: Record<DeleteOption, () => void> = {
    'hide-account': () => run(hideAccount, () => navigation.navigate('AccountHiddenModal')),
    'clear-activity': () => (isAndroid ? setAsking(true) : showClearAccountActionSheet(clear)),
    'turn-off-notifications': () =>
      run(turnNotificationsOff, () => showNotificationsOffAlert(goToFeed)),
    'sign-out': logout,
    'delete-account': () => navigation.navigate('DeleteAccountReasons'),
  };
  const goOn = () => {
    Redevu.trackEventLazy(RedevuEvents.AccountDeleteOptionsClickNext, {value: selected});
    actions[selected]();
  };

  const isBusy = isRunning || isLeaving;
  return (
    <View style={styles.screen}>
      <CheckboxView
        options={options}
        selected={[selected]}
        gender={undefined}
        isLastWithoutBorder
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <View style={styles.heading}>
            <TitleText text={strings['delete-account-options-screen-title']} />
            <LabelText text={strings['delete-account-options-screen-subtitle']} />
          </View>
        }
        onToggle={choose}
      />
      <View style={styles.dock}>
        <Button title={strings.continue} loading={isBusy} disabled={isBusy} onPress={goOn} />
      </View>
      <ClearActivityActionSheet
        isOpen={isAsking}
        close={() => setAsking(false)}
        onClearPress={clear}
      />
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, paddingTop: HEADER_HEIGHT_WITH_INSET, backgroundColor: '$white'},
  content: {paddingTop: scaleSize(8), paddingBottom: 0},
  heading: {gap: scaleSize(16)},
  // Low phones show not all of the options, and would not show that a button follows them.
  dock: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: bottomInset + scaleSize(16),
  },
});
