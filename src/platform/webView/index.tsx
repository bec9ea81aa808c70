import {useImperativeHandle, useRef} from 'react';
import {WebView as PlatformWebView} from 'react-native-webview';
import type {WebViewProps} from './types';

export type {WebViewHandle, WebViewProps} from './types';

/** Shows a page of the web; what the page posts to the application is not listened to. */
export const WebView = ({url, style, loadingView, onLoadEnd, ref}: WebViewProps) => {
  const view = useRef<PlatformWebView>(null);
  useImperativeHandle(ref, () => ({reload: () => view.current?.reload()}), []);
  return (
    <PlatformWebView
      ref={view}
      source={{uri: url}}
      style={style}
      startInLoadingState
      renderLoading={() => loadingView}
      onLoadEnd={onLoadEnd}
    />
  );
};
