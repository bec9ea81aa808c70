import type {Ref, RefObject} from 'react';
import type {ScrollView, ScrollViewProps} from 'react-native';

export type ScrollerProps = ScrollViewProps & {ref?: Ref<ScrollView>};

export type SidewaysScrollerProps = Omit<ScrollViewProps, 'onScrollEndDrag'> & {
  ref: RefObject<ScrollView | null>;
  /** The member has let go after a scroll. */
  onDragEnd?: () => void;
};
