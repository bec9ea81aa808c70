import {
  CardStyleInterpolators,
  type StackNavigationOptions,
  TransitionPresets,
  TransitionSpecs,
} from '@react-navigation/stack';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {defaultModalScreenOptions} from '@/components/modals/defaultModalScreenOptions';
import {stackOptions} from './stackOptions';

// What many screens have in common. A route's list names one and adds to it.

export const noHeader: StackNavigationOptions = {headerShown: false};

export const vertical: StackNavigationOptions = {
  gestureDirection: 'vertical',
  cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
  transitionSpec: {
    open: TransitionSpecs.TransitionIOSSpec,
    close: TransitionSpecs.TransitionIOSSpec,
  },
};

export const horizontal = TransitionPresets.SlideFromRightIOS;

export const fade: StackNavigationOptions = {
  ...TransitionPresets.ModalFadeTransition,
  cardStyleInterpolator: CardStyleInterpolators.forFadeFromCenter,
};

/** Slides up over everything and is left by its own buttons only. */
export const risingScreen: StackNavigationOptions = {
  ...noHeader,
  ...vertical,
  gestureEnabled: false,
};

/** A back arrow and no title. */
export const backHeader = stackOptions({title: '', headerShown: true, headerShadowVisible: false});

/** For a screen with sheets, whose backdrop must reach the top; it leaves the header's room itself. */
export const floatingBackHeader: StackNavigationOptions = {...backHeader, headerTransparent: true};

/** A cross and no title. */
export const closeHeader: StackNavigationOptions = {
  ...backHeader,
  headerLeft: ({onPress}) => <HeaderCloseButton onClosePress={() => onPress?.()} />,
};

/** No buttons and no title; the screen says when it is done. */
export const bareHeader = stackOptions({
  title: '',
  headerLeft: () => null,
  headerShadowVisible: false,
  gestureEnabled: false,
});

/** A sheet over the screen before, changed key by key: one without a value clears the sheet's own. */
export const sheet =
  (changes: StackNavigationOptions = {}) =>
  ({navigation}: Parameters<typeof defaultModalScreenOptions>[0]): StackNavigationOptions => ({
    ...defaultModalScreenOptions({navigation}),
    ...changes,
  });
