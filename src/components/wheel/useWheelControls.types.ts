import type {RefObject} from 'react';
import type {ScrollView, ViewProps, ViewStyle} from 'react-native';

export type WheelControls = {
  scroll: RefObject<ScrollView | null>;
  rowHeight: number;
  /** The member has a hand on the wheel. */
  grab: () => void;
  /** Brings the row so many places further down to the middle. */
  step: (rows: number) => void;
};

/** What turns a wheel besides a finger; gives what the wheel's frame needs for it. */
export type UseWheelControls = (controls: WheelControls) => ViewProps;

/** Lets a row come to rest in the middle where the list does not see to it. */
export type SnappingRow = ViewStyle | undefined;
