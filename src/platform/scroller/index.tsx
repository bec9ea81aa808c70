import {Platform, ScrollView, type ViewStyle} from 'react-native';
import type {ScrollerProps} from './types';

/** Android's views grow slow to answer when they are mirrored, so there they are turned. */
export const upsideDown: ViewStyle = {
  transform: [Platform.OS === 'android' ? {rotate: '180deg'} : {scaleY: -1}],
};

export const Scroller = (props: ScrollerProps) => <ScrollView {...props} />;

/** Begins at the bottom; its content stands upside down. */
export const InvertedScroller = ({style, ...props}: ScrollerProps) => (
  <ScrollView {...props} style={[style, upsideDown]} />
);
