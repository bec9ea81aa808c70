import type {ViewProps} from 'react-native';

export type EntranceProps = ViewProps & {
  /**
   * The screen's edge from which it slides in, or "below", from where it rises a little while it
   * becomes visible. Without one it only becomes visible.
   */
  from?: 'bottom' | 'right' | 'below';
  /** In milliseconds. */
  duration?: number;
};

export const USUAL_DURATION = 400;
