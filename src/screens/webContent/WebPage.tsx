import {useRef} from 'react';
import {View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {createStyles} from '@/core/theme';
import {WebView, type WebViewHandle} from '@/platform/webView';

/** An anchor that the page's own script goes to is found only when the page is loaded again. */
const hasAnchor = (address: string) => address.split('#').length === 2;

export const WebPage = ({address}: {address: string}) => {
  const view = useRef<WebViewHandle>(null);
  const isLoaded = useRef(false);

  const onLoadEnd = () => {
    if (!isLoaded.current && hasAnchor(address)) {
      view.current?.reload();
    }
    isLoaded.current = true;
  };

  return (
    <WebView
      ref={view}
      url={address}
      style={styles.page}
      loadingView={
        <View style={styles.loading}>
          <ActivityIndicator />
        </View>
      }
      onLoadEnd={onLoadEnd}
    />
  );
};

const styles = createStyles({
  page: {flex: 1, backgroundColor: '$brandColor'},
  loading: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$brandColor',
  },
});
