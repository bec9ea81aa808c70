import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {first} from 'rxjs';
import {ignoreFailure} from '@/core/guard';
import {safeSubscribe} from '@/core/streams';
import {createStyles} from '@/core/theme';
import {useRouteParams} from '@/hooks/navigation';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {AppLoading} from '../AppLoading';
import {checkAuth} from './checkAuth';
import {AppStack} from './groups';
import {NetworkAlert} from './NetworkAlert';

/** Goes on with the picture of the start while the stored token is tried. */
export const AuthLoadingScreen = () => {
  const params = useRouteParams<'AuthLoading'>();
  // The first answer stays: the picture must not change while the member waits.
  const [showStudentsSplash] = useState(params.showStudentsSplash);
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    if (!hasFailed) {
      checkAuth().catch(() => setFailed(true));
    }
  }, [hasFailed]);
  useEffect(() => {
    safeSubscribe(CredentialsStorage.shared().hasStoredToken.pipe(first()), hasToken => {
      // Most members who come back have finished the questionnaire.
      if (hasToken) {
        AppStack.preload().catch(ignoreFailure);
      }
    });
  }, []);
  return (
    <View style={styles.screen}>
      <AppLoading showStudentsSplash={showStudentsSplash} />
      {hasFailed && <NetworkAlert onClose={() => setFailed(false)} />}
    </View>
  );
};
AuthLoadingScreen.displayName = 'authentication.auth-loading.screen';

const styles = createStyles({screen: {width: '100%', height: '100%'}});
