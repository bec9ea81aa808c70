/*
 * Shows the member's id and the app version at the foot of the account tab; a long press on the id
 * copies it.
 */
import {View} from 'react-native';
import {LongPressToCopyWrapper} from '@/components/LongPressToCopyWrapper';
import {LabelText} from '@/components/texts';
import {clientConfig} from '@/core/config';
import {createStyles, scaleSize} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';
import {strings} from '@/resources/strings';

/** What support will ask for. */
export const AccountFooter = () => {
  // An empty id or version hides its line, so no label appears without its value. The copied
  // content is the bare id, without the text around it.
  const userId = useCurrentUserId();
  const {appVersion} = clientConfig;
  return (
    <View style={styles.footer}>
      {userId !== '' && (
        <LongPressToCopyWrapper content={userId}>
          <LabelText
            size="small"
            type="info"
            text={strings.formatString(strings['account-screen-user-id'], userId)}
          />
        </LongPressToCopyWrapper>
      )}
      {appVersion !== '' && (
        <LabelText
          size="small"
          type="info"
          text={strings.formatString(strings['account-screen-version'], appVersion)}
        />
      )}
    </View>
  );
};

const styles = createStyles({footer: {alignItems: 'center', paddingVertical: scaleSize(16)}});
