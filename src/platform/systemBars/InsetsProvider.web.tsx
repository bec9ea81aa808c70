import type {PropsWithChildren} from 'react';
import {
  type Metrics,
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
} from 'react-native-safe-area-context';

/** The library's own provider would measure the page, and find none of the bars that are played. */
export const InsetsProvider = ({metrics, children}: PropsWithChildren<{metrics: Metrics}>) => (
  <SafeAreaFrameContext value={metrics.frame}>
    <SafeAreaInsetsContext value={metrics.insets}>{children}</SafeAreaInsetsContext>
  </SafeAreaFrameContext>
);
