import {ScrollView} from 'react-native';
import {createStyles} from '@/core/theme';
import {encryptEmail} from '@/core/utilities/encryptEmail';
import {useSelector} from '@/hooks/useSelector';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {EditAccountListTextItem} from '../edit/EditAccountListTextItem';
import {RowList} from '../edit/RowList';

/** No control leads here; a button of the official channel may. */
export const AppSettingsScreen = () => {
  const email = useSelector(context.identity.selectors, 'email');
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.screen}>
      <RowList title={strings['app-settings-screen-title']}>
        <EditAccountListTextItem
          title={strings['app-settings-email']}
          value={email ? encryptEmail(email) : ''}
        />
        {/* These two present LogoutActionSheet and DeleteAccountActionSheet. */}
        <EditAccountListTextItem title={strings['app-settings-log-out']} />
        <EditAccountListTextItem
          title={strings['app-settings-delete-profile']}
          titleStyle={styles.danger}
        />
      </RowList>
    </ScrollView>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  danger: {color: '$errorColor'},
});
