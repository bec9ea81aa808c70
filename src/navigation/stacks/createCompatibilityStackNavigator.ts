import type {RouteName} from '../routes';
import {createStackNavigator} from './createStackNavigator';
import {makeLegacyScreen} from './legacyScreen';
import {declareScreens, type ScreenList} from './screens';

/** A stack for function screens and for class screens. */
export const createCompatibilityStackNavigator = () => {
  const {Navigator, Screen} = createStackNavigator();
  return {
    Navigator,
    Screen,
    legacyScreen: makeLegacyScreen(Screen),
    /** The screens of a list. Call it once, outside the component that shows the stack. */
    screens: (list: ScreenList<RouteName>) => declareScreens(Screen, list),
  };
};
