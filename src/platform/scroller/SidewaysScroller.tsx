import {ScrollView} from 'react-native';
import type {SidewaysScrollerProps} from './types';

export const SidewaysScroller = ({onDragEnd, ...props}: SidewaysScrollerProps) => (
  <ScrollView {...props} horizontal onScrollEndDrag={onDragEnd} />
);
