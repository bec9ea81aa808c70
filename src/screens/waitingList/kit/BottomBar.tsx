import type {ComponentProps} from 'react';
import Animated from 'react-native-reanimated';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';

/** Holds a screen's buttons. It stands below the content, which therefore keeps no room for it. */
export const BottomBar = ({style, ...props}: ComponentProps<typeof Animated.View>) => (
  <Animated.View {...props} style={[styles.bar, style]} />
);

const styles = createStyles({
  bar: {
    gap: scaleSize(10),
    paddingTop: scaleSize(17),
    paddingBottom: scaleSize(16) + bottomInset,
    paddingHorizontal: scaleSize(24),
    borderTopColor: '$frenchLilacLight',
  },
});
