/*
 * Shows the two tabs that order the likes, with a highlight that slides to the active one. The
 * active tab is owned by the parent: a press only calls `onTabChange`, and the highlight moves
 * when the new `activeTab` comes back. A press that needs the location is remembered in a ref
 * while the request modal is open, and is carried out once the location is enabled.
 */
import {useEffect, useRef} from 'react';
import {Pressable, View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsLocationEnabled} from '@/hooks/access';
import {useOnChange} from '@/hooks/useOnChange';
import {NavigationService} from '@/navigation/NavigationService';
import {Resources} from '@/resources';
import {LikesListTabs} from '@/stores/likes/likesState';

export const screenTabBarHeight = scaleSize(47);
const tabBarWidth = scaleSize(335);
const tabBarPadding = scaleSize(14);
/**
 * What the padding leaves, split in two: (335 - 2 * 14) / 2 = 153.5 before scaling. The
 * highlight's width and the distance it slides both use this value, so it lands exactly on the
 * second tab.
 */
const tabWidth = (tabBarWidth - 2 * tabBarPadding) / 2;

type ScreenTabBarProps = {activeTab: LikesListTabs; onTabChange: (tab: LikesListTabs) => void};

/** The two orders of the likes. "Nearby First" asks for the location, and follows once it is allowed. */
export const ScreenTabBar = ({activeTab, onTabChange}: ScreenTabBarProps) => {
  const {images} = Resources;
  const isLocationEnabled = useIsLocationEnabled();
  // A ref, because nothing drawn depends on it and it has to outlast the renders between the press
  // and the permission.
  const waitsForLocation = useRef(false);

  const press = (tab: LikesListTabs) => {
    if (tab === LikesListTabs.NewFirst || isLocationEnabled) {
      onTabChange(tab);
    } else {
      waitsForLocation.current = true;
      NavigationService.navigate('LocationRequestModal');
    }
  };
  // The change can also be the location being switched off, hence the first check. The flag is
  // cleared before the tab changes, so that switching the location off and on later doesn't move
  // the member to "Nearby First" again.
  useOnChange(isLocationEnabled, () => {
    if (isLocationEnabled && waitsForLocation.current) {
      waitsForLocation.current = false;
      onTabChange(LikesListTabs.NearbyFirst);
    }
  });

  // 0 is the first tab and 1 the second. It starts at 0 whatever tab is active, so a bar mounted
  // on the second tab slides there from the first.
  const position = useSharedValue(0);
  useEffect(() => {
    position.set(withTiming(activeTab === LikesListTabs.NewFirst ? 0 : 1, {duration: 200}));
  }, [activeTab, position]);
  const sliding = useAnimatedStyle(() => ({transform: [{translateX: position.get() * tabWidth}]}));
  // The two backgrounds lie on each other and cross-fade during the slide: at position 0.5 each
  // has opacity 0.5 and the highlight is half a tab along.
  const leaving = useAnimatedStyle(() => ({opacity: 1 - position.get()}));
  const coming = useAnimatedStyle(() => ({opacity: position.get()}));

  // The highlight comes before the tabs, so the labels are drawn over it. The tabs take their
  // order and their labels from the enum's values; `NewFirst` has to stay the first of them, since
  // position 0 stands for it.
  return (
    <View role="tablist" style={styles.bar}>
      <Animated.View style={[styles.highlight, styles.underFirstTab, sliding]}>
        <Animated.Image
          source={images.tabBackground()}
          resizeMode="contain"
          style={[styles.highlight, leaving]}
        />
        <Animated.Image
          source={images.tabBackground2()}
          resizeMode="contain"
          style={[styles.highlight, coming]}
        />
      </Animated.View>
      {Object.values(LikesListTabs).map(tab => (
        <Pressable
          key={tab}
          role="tab"
          aria-selected={tab === activeTab}
          style={styles.tab}
          onPress={() => press(tab)}
        >
          <LabelText text={tab} />
        </Pressable>
      ))}
    </View>
  );
};

const styles = createStyles({
  bar: {
    width: tabBarWidth,
    height: screenTabBarHeight,
    flexDirection: 'row',
    paddingHorizontal: tabBarPadding,
    borderRadius: scaleSize(12),
    overflow: 'hidden',
  },
  tab: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  highlight: {position: 'absolute', width: tabWidth, height: screenTabBarHeight},
  underFirstTab: {left: tabBarPadding},
});
