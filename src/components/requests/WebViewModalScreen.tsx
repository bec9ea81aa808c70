import {View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {defaultModalScreenOptions} from '@/components/modals';
import {createStyles} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {WebView} from '@/platform/webView';

/** Shows a page of the web in a sheet. */
export const WebViewModalScreen = ({route}: ScreenProps<'WebViewModal'>) => (
  <View style={styles.screen}>
    <WebView
      url={route.params.url}
      style={styles.page}
      loadingView={
        <View style={styles.loading}>
          <ActivityIndicator size="large" />
        </View>
      }
    />
  </View>
);

WebViewModalScreen.options = defaultModalScreenOptions;

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  page: {flex: 1},
  loading: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '$white'},
});
