import {useImperativeHandle, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {WebViewProps} from './types';

export type {WebViewHandle, WebViewProps} from './types';

/** A page in a frame. Another site's address cannot be loaded again, so a reload makes a new frame. */
export const WebView = ({url, style, loadingView, onLoadEnd, ref}: WebViewProps) => {
  const [loads, setLoads] = useState(0);
  const [isLoaded, setLoaded] = useState(false);
  useImperativeHandle(ref, () => ({reload: () => setLoads(count => count + 1)}), []);
  return (
    <View style={[styles.view, style]}>
      <iframe
        key={`${url} ${loads}`}
        src={url}
        title={url}
        // The page runs its scripts but cannot reach or replace the application.
        sandbox="allow-scripts allow-forms allow-popups allow-same-origin"
        style={{border: 0, width: '100%', height: '100%'}}
        onLoad={() => {
          setLoaded(true);
          onLoadEnd?.();
        }}
      />
      {!isLoaded && <View style={StyleSheet.absoluteFill}>{loadingView}</View>}
    </View>
  );
};

const styles = StyleSheet.create({view: {flex: 1}});
