import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {TransitionView} from '@/components/motion/TransitionView';

type GalleryControlProps = {isShown: boolean; style?: StyleProp<ViewStyle>; children: ReactNode};

/** Holds a header or buttons that fade away to leave the photo alone, and then take no touches. */
export const GalleryControl = ({isShown, style, children}: GalleryControlProps) => (
  <TransitionView
    aria-hidden={!isShown}
    style={[style, FADE, isShown ? styles.shown : styles.hidden]}
  >
    {children}
  </TransitionView>
);

const FADE = {transitionProperty: 'opacity', transitionDuration: '200ms'} as ViewStyle;

const styles = StyleSheet.create({
  shown: {opacity: 1, pointerEvents: 'box-none'},
  hidden: {opacity: 0, pointerEvents: 'none'},
});
