import {useEffect} from 'react';
import {createStyles} from '@/core/theme';
import {LayoutReadyState} from '../LayoutReadyState';
import {AppRoutes} from '../routes';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens} from '../stacks/screens';
import {cardScreens} from './cardScreens';
import {HomeTabs} from './HomeTabs';
import {overlayScreens} from './overlayScreens';

const Cards = createStackNavigator();
const Overlays = createStackNavigator();

const cards = declareScreens(Cards.Screen, cardScreens);
const overlays = declareScreens(Overlays.Screen, overlayScreens);

const styles = createStyles({cardWithNestedStack: {backgroundColor: 'transparent'}});
const homeOptions = {headerShown: false, cardStyle: styles.cardWithNestedStack};
const rootOptions = {...homeOptions, gestureEnabled: false};
const overlayOptions = {presentation: 'transparentModal'} as const;

/** The home tabs and the full screens over them. */
export const AppStackWithoutModals = () => (
  <Cards.Navigator>
    <Cards.Screen name={AppRoutes.Home} component={HomeTabs} options={homeOptions} />
    {cards}
  </Cards.Navigator>
);

/** The signed-in application: all full screens, and what opens above them. */
export const AppStack = () => {
  useEffect(() => {
    LayoutReadyState.shared().updateNavigationState(true);
    return () => LayoutReadyState.shared().updateNavigationState(false);
  }, []);
  return (
    <Overlays.Navigator screenOptions={overlayOptions}>
      <Overlays.Screen
        name={AppRoutes.Root}
        component={AppStackWithoutModals}
        options={rootOptions}
      />
      {overlays}
    </Overlays.Navigator>
  );
};
