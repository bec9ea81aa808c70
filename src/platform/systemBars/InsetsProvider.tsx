import type {PropsWithChildren} from 'react';
import {type Metrics, SafeAreaProvider} from 'react-native-safe-area-context';

/** Tells the screens and the navigation their insets, beginning with the given ones. */
export const InsetsProvider = ({metrics, children}: PropsWithChildren<{metrics: Metrics}>) => (
  <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
);
