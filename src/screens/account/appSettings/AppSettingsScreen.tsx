import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {createStyles, HEADER_HEIGHT_WITH_INSET} from '@/core/theme';
import {encryptEmail} from '@/core/utilities/encryptEmail';
import {useSelector} from '@/hooks/useSelector';
import {strings} from '@/resources/strings';
import {DeleteAccountActionSheet} from '@/screens/settings/leaving/DeleteAccountActionSheet';
import {LogoutActionSheet} from '@/screens/settings/leaving/LogoutActionSheet';
import {context} from '@/stores/context';
import {EditAccountListTextItem} from '../edit/EditAccountListTextItem';
import {RowList} from '../edit/RowList';

/** No control leads here; a button of the official channel may. */
export const AppSettingsScreen = () => {
  const email = useSelector(context.identity.selectors, 'email');
  const [sheet, setSheet] = useState<'logout' | 'delete'>();
  const close = () => setSheet(undefined);
  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <RowList title={strings['app-settings-screen-title']}>
          <EditAccountListTextItem
            title={strings['app-settings-email']}
            value={email ? encryptEmail(email) : ''}
          />
          <EditAccountListTextItem
            title={strings['app-settings-log-out']}
            onPress={() => setSheet('logout')}
          />
          <EditAccountListTextItem
            title={strings['app-settings-delete-profile']}
            titleStyle={styles.danger}
            onPress={() => setSheet('delete')}
          />
        </RowList>
      </ScrollView>
      <LogoutActionSheet isOpen={sheet === 'logout'} close={close} />
      <DeleteAccountActionSheet isOpen={sheet === 'delete'} close={close} />
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, paddingTop: HEADER_HEIGHT_WITH_INSET, backgroundColor: '$white'},
  danger: {color: '$errorColor'},
});
