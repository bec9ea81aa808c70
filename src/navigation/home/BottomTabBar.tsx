import {
  type BottomTabBarProps,
  BottomTabBar as PlatformTabBar,
} from '@react-navigation/bottom-tabs';
import {View} from 'react-native';
import Animated, {interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {Blur} from '@/components/Blur';
import {createStyles, HEADER_HEIGHT_WITH_INSET} from '@/core/theme';
import {useBottomTabBarAnimation} from '@/hooks/bottomTabBarAnimation';
import {isIOS} from '@/platform/device';
import {TabBarGradientBackground} from './TabBarGradientBackground';
import {homeTabBarStyles, tabBarHeightWithOffset} from './tabBarStyles';

const {
  tabBarPrimary,
  tabBarBackground,
  tabBarBackgroundTransparent,
  tabBarBackgroundDark,
  fill,
  blurView,
} = homeTabBarStyles;

type Background = {
  /** The feed shows full-screen photos; over them the bar is dark. */
  isDark: boolean;
};

const BlurredBackground = ({isDark}: Background) => (
  <View style={[tabBarPrimary, tabBarBackground, isDark && tabBarBackgroundTransparent]}>
    <Blur
      // A blur keeps its first look.
      key={String(isDark)}
      type={isDark ? 'dark' : 'light'}
      amount={10}
      style={blurView}
    />
  </View>
);

const PlainBackground = ({isDark}: Background) => (
  <View style={tabBarPrimary}>
    {isDark ? (
      <View style={[fill, tabBarBackground, tabBarBackgroundDark]} />
    ) : (
      <TabBarGradientBackground style={fill} />
    )}
  </View>
);

const Background = isIOS ? BlurredBackground : PlainBackground;

/** Floats over the tabs and fades while the shown one is scrolled. */
export const BottomTabBar = (props: BottomTabBarProps) => {
  const animation = useBottomTabBarAnimation();
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(animation.get(), [0, HEADER_HEIGHT_WITH_INSET], [1, 0.4]),
  }));
  return (
    <Animated.View pointerEvents="box-none" style={[styles.place, fading]}>
      <Background isDark={props.state.index === 0} />
      <PlatformTabBar {...props} style={tabBarPrimary} />
    </Animated.View>
  );
};

const styles = createStyles({
  // As high as the bar reaches: Android passes on no touch outside of it.
  place: {position: 'absolute', right: 0, bottom: 0, left: 0, height: tabBarHeightWithOffset},
});
