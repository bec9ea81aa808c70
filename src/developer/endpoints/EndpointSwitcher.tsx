import {useState} from 'react';
import {View} from 'react-native';
import {SquareCheckboxItem} from '@/components/answers/SquareCheckboxItem';
import {TextButton} from '@/components/buttons/TextButton';
import {testIdProps} from '@/components/buttons/testIdProps';
import {LabelText, TitleText} from '@/components/texts';
import {appTheme, createStyles} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {showAlert} from '@/platform/dialogs';
import {restartApplication} from '@/platform/restart';
import {ValidatedTextInput} from '../form/ValidatedTextInput';
import {EndpointDropdown} from './EndpointDropdown';
import {
  currentSettings,
  defaultSettings,
  type EndpointSettings,
  saveSettings,
} from './endpointSettings';

const SWITCHES = [
  ['emailValidationEnabled', 'Email validation'],
  ['waitingListEnabled', 'Waiting List'],
  ['preventScreenShotEnabled', 'Prevent Screenshot'],
] as const;

/** Points the application at other servers. Saving signs out and restarts it. */
export const EndpointSwitcher = ({hide}: {hide?: () => void}) => {
  const [settings, setSettings] = useState(currentSettings);
  const change = (fields: Partial<EndpointSettings>) => setSettings(now => ({...now, ...fields}));
  const {run: save} = useAction(
    async (chosen: EndpointSettings) => {
      setSettings(chosen);
      await saveSettings(chosen);
      hide?.();
      restartApplication();
    },
    () => showAlert('Something went wrong', ''),
  );
  return (
    <>
      <TitleText text="Enter Endpoints" size="small" />
      <View style={styles.field}>
        <LabelText text="Api Endpoint" size="small" />
        <EndpointDropdown value={settings.api} onChange={api => change({api})} />
        <LabelText text="Web Host Endpoint" size="small" />
        <ValidatedTextInput
          {...testIdProps('Endpoint text')}
          placeholder="Web Host Endpoint"
          autoCapitalize="none"
          value={settings.webHost}
          onChangeText={webHost => change({webHost})}
        />
      </View>
      {SWITCHES.map(([name, title]) => (
        <SquareCheckboxItem
          key={name}
          title={title}
          active={settings[name]}
          onToggle={() => change({[name]: !settings[name]})}
        />
      ))}
      <View style={styles.buttons}>
        <TextButton
          title="Save"
          accessibilityLabel="Save button"
          tint={appTheme.$black}
          onPress={() => save(settings)}
        />
        <TextButton title="Reset" tint={appTheme.$black} onPress={() => save(defaultSettings)} />
      </View>
    </>
  );
};
EndpointSwitcher.displayName = 'endpoint.switcher';

const styles = createStyles({
  field: {gap: 4},
  buttons: {flexDirection: 'row', justifyContent: 'space-around'},
});
