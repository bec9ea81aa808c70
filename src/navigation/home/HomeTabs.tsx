/*
 * Builds the signed-in member's bottom tabs while the module loads and shows them in one navigator
 * with a floating bar of its own. Each tab wraps a stack that starts with a single screen, looked
 * up in homeScreens. A press on a tab may set the shared scroll-to-top flag before the navigator
 * acts on it. Once mounted, HomeTabs also asks for the home screens to be preloaded.
 */
import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import {type ComponentType, useEffect} from 'react';
import {Entrance} from '@/components/motion/Entrance';
import {tabBarTabPressHandler} from '@/core/utilities/tabBarTabPressHandler';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {strings, type TextKey} from '@/resources/strings';
import {NavigationService} from '../NavigationService';
import {preloadRoutes} from '../preloadRoutes';
import {HomeRoutes, HomeTabsRoutes} from '../routes';
import {createCompatibilityStackNavigator} from '../stacks/createCompatibilityStackNavigator';
import {BottomTabBar} from './BottomTabBar';
import {homeScreens} from './homeScreens';
import {
  AccountTabBarItem,
  ChatsTabBarItem,
  FeedTabBarItem,
  LikesTabBarItem,
  ProfileVisitorsTabBarItem,
} from './tabBarItems';
import {homeTabBarStyles} from './tabBarStyles';

const Tab = createBottomTabNavigator();
const Stack = createCompatibilityStackNavigator();

type TabSettings = {
  name: HomeTabsRoutes;
  /**
   * Key into homeScreens, and the one screen that the tab's stack holds.
   */
  screen: HomeRoutes;
  title: TextKey;
  Icon: ComponentType<{focused: boolean}>;
  testId: string;
  /** A press on the tab that already shows its screen brings the list back to its top. */
  scrollsToTop: boolean;
};

const tab = ({name, screen, title, Icon, testId, scrollsToTop}: TabSettings) => {
  const screens = Stack.screens({[screen]: homeScreens[screen]});
  const options: BottomTabNavigationOptions = {
    title: strings[title],
    tabBarAccessibilityLabel: strings[title],
    tabBarIcon: ({focused}) => <Icon focused={focused} />,
    tabBarButtonTestID: testId,
  };
  // The navigator sends tabPress before it switches tabs, so the stack read here still describes
  // where the member was.
  const onPress = () => {
    // The last entry is the screen and the one before it its tab. With FeedTab and Feed at the
    // end, a press on the feed's tab matches; with LikesTab and Likes there, it doesn't, and the
    // press just switches.
    if (scrollsToTop && NavigationService.currentStack().at(-2) === name) {
      tabBarTabPressHandler.setShouldScrollToTop(true);
    }
    triggerHapticFeedback();
  };
  // Made once per tab, outside of any render. A component created during a render would be a new
  // type each time, and React would remount the whole stack and lose its state.
  const Component = () => <Stack.Navigator>{screens}</Stack.Navigator>;
  return (
    <Tab.Screen
      key={name}
      name={name}
      component={Component}
      options={options}
      listeners={{tabPress: onPress}}
    />
  );
};

/**
 * The feed has to stay first: BottomTabBar takes index 0 for the tab with the dark bar.
 */
const tabs = [
  tab({
    name: HomeTabsRoutes.FeedTab,
    screen: HomeRoutes.Feed,
    title: 'feed-screen-title',
    Icon: FeedTabBarItem,
    testId: 'feed-screen-tab',
    scrollsToTop: true,
  }),
  tab({
    name: HomeTabsRoutes.ProfileVisitorsTab,
    screen: HomeRoutes.ProfileVisitors,
    title: 'profile-visitors-tab-bar-item-title',
    Icon: ProfileVisitorsTabBarItem,
    testId: 'profile-visitors-screen-tab',
    scrollsToTop: true,
  }),
  tab({
    name: HomeTabsRoutes.LikesTab,
    screen: HomeRoutes.Likes,
    title: 'likes-tab-bar-item-title',
    Icon: LikesTabBarItem,
    testId: 'likes-screen-tab',
    scrollsToTop: true,
  }),
  tab({
    name: HomeTabsRoutes.ContactsTab,
    screen: HomeRoutes.Contacts,
    title: 'chats-tab-bar-item-title',
    Icon: ChatsTabBarItem,
    testId: 'chats-screen-tab',
    scrollsToTop: true,
  }),
  tab({
    name: HomeTabsRoutes.AccountTab,
    screen: HomeRoutes.Account,
    title: 'account-tab-bar-item-title',
    Icon: AccountTabBarItem,
    testId: 'account-screen-tab',
    scrollsToTop: false,
  }),
];

const tabOptions: BottomTabNavigationOptions = {
  headerShown: false,
  tabBarShowLabel: false,
  tabBarStyle: homeTabBarStyles.tabBarPrimary,
  // The platform leaves room for a label below the icon.
  tabBarIconStyle: {flex: 1},
};
/** The bar floats above the phone's own; room for that inside it would be taken from the buttons. */
const safeAreaInsets = {bottom: 0};

/** Where a signed-in member lands. */
export const HomeTabs = () => {
  // The empty list makes this run once, after the first draw, so the preloading doesn't hold up
  // the tabs.
  useEffect(() => preloadRoutes(Object.values(HomeRoutes)), []);
  return (
    // The start's picture is white and the feed black until its first photo is there.
    <Entrance duration={300} style={homeTabBarStyles.fill}>
      <Tab.Navigator
        screenOptions={tabOptions}
        safeAreaInsets={safeAreaInsets}
        tabBar={props => <BottomTabBar {...props} />}
      >
        {tabs}
      </Tab.Navigator>
    </Entrance>
  );
};
HomeTabs.displayName = 'routing.routers.home-tabs';
