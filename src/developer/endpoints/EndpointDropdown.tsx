import {useEffect, useState} from 'react';
import {TextButton} from '@/components/buttons/TextButton';
import {clientConfig} from '@/core/config';
import {buildSettings} from '@/core/config/buildSettings';
import {logFailure} from '@/core/guard';
import {DeviceSettingsKeys, Persistence, PersistenceScopes} from '@/core/persistence';
import {appTheme, createStyles} from '@/core/theme';
import {Dropdown, type DropdownItem} from '../form/Dropdown';

const EXAMPLE_HOSTS = [1, 2, 3, 4].flatMap(number => [
  `https://api.stage${number}.orvel.test`,
  `https://api.test${number}.orvel.test`,
]);
const otherHosts = buildSettings.developerHosts.match(/[^,\s]+/g) ?? EXAMPLE_HOSTS;
const BUILT_IN = [...new Set([clientConfig.host, ...otherHosts])].map(url => ({
  label: url,
  value: url,
}));

const hostList = () => Persistence.shared(PersistenceScopes.ApiHostsList);
const failed = logFailure('Keeping the list of hosts');

type EndpointDropdownProps = {value: string; onChange: (url: string) => void};

/** The API's addresses; one that is typed in stays on the list. */
export const EndpointDropdown = ({value, onChange}: EndpointDropdownProps) => {
  const [items, setItems] = useState(BUILT_IN);
  useEffect(() => {
    hostList()
      .loadAsync(DeviceSettingsKeys.ApiUL)
      .then(list => list && setItems(list), failed);
  }, []);

  const add = (item: DropdownItem) => {
    const list = [...items, item];
    setItems(list);
    hostList().storeAsync(DeviceSettingsKeys.ApiUL, list).catch(failed);
  };
  const reset = () => {
    setItems(BUILT_IN);
    onChange(clientConfig.host);
    hostList().removeAsync(DeviceSettingsKeys.ApiUL).catch(failed);
  };
  return (
    <>
      <Dropdown
        items={items}
        value={value}
        placeholder="Api Endpoint"
        onChoose={onChange}
        onAddItem={add}
      />
      <TextButton
        title="Reset endpoint values to default"
        tint={appTheme.$brandLinkTextColor}
        textStyle={styles.link}
        onPress={reset}
      />
    </>
  );
};

const styles = createStyles({link: {marginHorizontal: 0, fontSize: 14}});
