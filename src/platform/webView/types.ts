import type {ReactElement, Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type WebViewHandle = {reload: () => void};

export type WebViewProps = {
  url: string;
  style?: StyleProp<ViewStyle>;
  /** Shown until the page has loaded for the first time. */
  loadingView: ReactElement;
  /** After each load, whether it succeeded or not. */
  onLoadEnd?: () => void;
  ref?: Ref<WebViewHandle>;
};
