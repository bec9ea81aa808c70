import type {ViewProps} from 'react-native';

export type EntranceProps = ViewProps & {
  /** The edge from which it slides in; without one it only becomes visible. */
  from?: 'bottom' | 'right';
  /** In milliseconds. */
  duration?: number;
};

export const USUAL_DURATION = 400;
