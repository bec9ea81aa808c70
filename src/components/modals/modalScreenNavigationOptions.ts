import {
  CardStyleInterpolators,
  type StackNavigationOptions,
  TransitionSpecs,
} from '@react-navigation/stack';
import {isAndroid} from '@/platform/device';

const slideFromBottom: StackNavigationOptions = {
  cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
  transitionSpec: {
    open: TransitionSpecs.TransitionIOSSpec,
    close: TransitionSpecs.TransitionIOSSpec,
  },
};

/** For screens that draw their content in a `ModalScreenContainer`. */
export const modalScreenNavigationOptions: StackNavigationOptions = {
  presentation: 'transparentModal',
  headerShown: false,
  cardStyle: {backgroundColor: 'transparent'},
  cardOverlayEnabled: true,
  gestureDirection: 'vertical',
  // The container has the swipe: the navigator's would close the screen without telling it.
  gestureEnabled: false,
  ...(isAndroid ? slideFromBottom : {}),
};
