import {useEffect} from 'react';
import {createStyles} from '@/core/theme';
import {BottomTabBarAnimationProvider} from '@/hooks/bottomTabBarAnimation';
import {WebContentScreen} from '@/screens/webContent/WebContentScreen';
import {HomeTabs} from '../home/HomeTabs';
import {LayoutReadyState} from '../LayoutReadyState';
import {AppRoutes} from '../routes';
import {createCompatibilityStackNavigator} from '../stacks/createCompatibilityStackNavigator';
import {cardScreens} from './cardScreens';
import {overlayScreens} from './overlayScreens';

const Stack = createCompatibilityStackNavigator();

const cards = Stack.screens(cardScreens);
const overlays = [
  Stack.legacyScreen(AppRoutes.Terms, WebContentScreen),
  Stack.screens(overlayScreens),
];

const styles = createStyles({cardWithNestedStack: {flex: 1, backgroundColor: 'transparent'}});
const homeOptions = {headerShown: false, cardStyle: styles.cardWithNestedStack};
const rootOptions = {...homeOptions, gestureEnabled: false};
const overlayOptions = {presentation: 'transparentModal'} as const;

/** The home tabs and the full screens over them. */
export const AppStackWithoutModals = () => (
  <Stack.Navigator>
    <Stack.Screen name={AppRoutes.Home} component={HomeTabs} options={homeOptions} />
    {cards}
  </Stack.Navigator>
);

/** The signed-in application: all full screens, and what opens above them. */
export const AppStack = () => {
  useEffect(() => {
    LayoutReadyState.shared().updateNavigationState(true);
    return () => LayoutReadyState.shared().updateNavigationState(false);
  }, []);
  return (
    <BottomTabBarAnimationProvider>
      <Stack.Navigator screenOptions={overlayOptions}>
        <Stack.Screen
          name={AppRoutes.Root}
          component={AppStackWithoutModals}
          options={rootOptions}
        />
        {overlays}
      </Stack.Navigator>
    </BottomTabBarAnimationProvider>
  );
};
