import type {StackNavigationOptions} from '@react-navigation/stack';
import {Animated} from 'react-native';
import {defaultModalScreenOptions} from '@/components/modals/defaultModalScreenOptions';
import {modalScreenNavigationOptions} from '@/components/modals/modalScreenNavigationOptions';
import {appTheme} from '@/core/theme';
import {NavigationService} from '../NavigationService';
import {HomeRoutes, HomeTabsRoutes} from '../routes';
import {bottomSheetScreenOptions} from '../stacks/bottomSheetScreenOptions';
import {horizontal, noHeader, sheet, vertical} from '../stacks/optionSets';
import type {ScreenOptions} from '../stacks/screens';

/** A chat is a full screen, or a sheet over a profile. */
export const chatOptions: ScreenOptions<'Chat'> = ({navigation, route}) =>
  route.params.isModal === true ? bottomSheetScreenOptions({navigation, route}) : noHeader;

/** A profile slides in from the side when an in-app notification opens it. */
export const profileOptions: ScreenOptions<'ViewProfileModal'> = ({route}) =>
  route.params.isFromInApp === true ? {...noHeader, ...horizontal} : modalScreenNavigationOptions;

/** The waiting list's screens draw their own header, and no swipe leaves them. */
export const commonNavigationOptions: StackNavigationOptions = {...noHeader, gestureEnabled: false};

const OPENING = {animation: 'timing', config: {duration: 400}} as const;
const CLOSING = {animation: 'timing', config: {duration: 600}} as const;

/** Stands there at once and fades away. */
export const youAreInOptions: StackNavigationOptions = {
  ...noHeader,
  presentation: 'transparentModal',
  gestureEnabled: false,
  transitionSpec: {open: OPENING, close: CLOSING},
  // 1 and more while it opens, the progress while it closes.
  cardStyleInterpolator: ({current, closing}) => ({
    cardStyle: {opacity: Animated.add(current.progress, Animated.subtract(1, closing))},
  }),
};

/** Its close button leads to the feed. */
export const disclaimerOptions: ScreenOptions<'NonBinaryDisclaimer'> = ({navigation}) => ({
  ...defaultModalScreenOptions({
    navigation: {
      isFocused: navigation.isFocused,
      goBack: () => NavigationService.navigate(HomeTabsRoutes.FeedTab, {screen: HomeRoutes.Feed}),
    },
  }),
  ...vertical,
  presentation: 'transparentModal',
  headerTitle: '',
  headerStyle: {backgroundColor: appTheme.$perfume, borderBottomWidth: 0, elevation: 0},
});

export const dailyDropJoinOptions = sheet({
  ...vertical,
  presentation: 'transparentModal',
  headerTitle: '',
  headerStyle: {backgroundColor: appTheme.$frenchLilacLight, borderBottomWidth: 0, elevation: 0},
});
