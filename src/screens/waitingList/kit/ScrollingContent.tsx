import type {ReactNode, Ref} from 'react';
import Animated from 'react-native-reanimated';
import {createStyles, scaleSize} from '@/core/theme';
import type {useScrollHandler} from '@/hooks/useScrollHandler';

type ScrollingContentProps = {
  scroll: ReturnType<typeof useScrollHandler>;
  ref?: Ref<Animated.ScrollView>;
  children: ReactNode;
};

/** What lies between the header and the buttons, with a line above it once it is scrolled. */
export const ScrollingContent = ({scroll, ref, children}: ScrollingContentProps) => (
  <Animated.ScrollView
    ref={ref}
    showsVerticalScrollIndicator={false}
    scrollEventThrottle={16}
    style={[styles.list, scroll.listAnimatedStyle]}
    contentContainerStyle={styles.content}
    {...scroll.listProps}
  >
    {children}
  </Animated.ScrollView>
);

const styles = createStyles({
  list: {flex: 1, borderTopColor: '$frenchLilacLight'},
  content: {paddingVertical: scaleSize(16), paddingHorizontal: scaleSize(24)},
});
