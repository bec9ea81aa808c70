/*
 * Draws the header that lies over the likes list, and exports the height at which the list has to
 * begin. Both of its animations follow the scroll offset through `headerProgress`: the whole block
 * rises while the title fades, which leaves the tabs near the top.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated';
import {createStyles, HEADER_HEIGHT_WITH_INSET, headerHeight, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {headerProgress} from '@/screens/memberRows/headerProgress';
import {TitleRow} from '@/screens/memberRows/TitleRow';
import {screenTabBarHeight} from './ScreenTabBar';

/**
 * Used both as padding under the tabs and in `LIKES_LIST_TOP`, so that the drawn header and the
 * start of the list can't drift apart.
 */
const BELOW_TABS = scaleSize(7);

/** Where the header with its tabs ends. */
export const LIKES_LIST_TOP = HEADER_HEIGHT_WITH_INSET + screenTabBarHeight + BELOW_TABS;

type LikesScreenHeaderProps = {
  animatedScrollOffsetY: SharedValue<number>;
  /** The tabs, which stay in view when the title has gone. */
  children?: ReactNode;
};

export const LikesScreenHeader = ({animatedScrollOffsetY, children}: LikesScreenHeaderProps) => {
  // Goes from 0 to `5 - headerHeight`, so the header stops 5 points short of its full height.
  const rising = useAnimatedStyle(() => ({
    transform: [{translateY: (5 - headerHeight) * headerProgress(animatedScrollOffsetY.get())}],
  }));
  const fading = useAnimatedStyle(() => ({
    opacity: 1 - headerProgress(animatedScrollOffsetY.get()),
  }));
  return (
    <Animated.View style={[styles.header, rising]}>
      <TitleRow title={strings['likes-screen-title']} style={fading} />
      {children && <View style={styles.tabs}>{children}</View>}
    </Animated.View>
  );
};

const styles = createStyles({
  header: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, backgroundColor: '$white'},
  tabs: {alignItems: 'center', paddingBottom: BELOW_TABS},
});
