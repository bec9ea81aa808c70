import {
  CardStyleInterpolators,
  type StackCardStyleInterpolator,
  type StackNavigationOptions,
  TransitionSpecs,
} from '@react-navigation/stack';
import {BottomSheetScreenBackground} from '@/components/modals/BottomSheetScreenBackground';
import {createStyles, scaleSize, topInset} from '@/core/theme';

/** How much of the screen below the sheet can be seen, and tapped, above it. */
const GAP = topInset + scaleSize(24);

const sheetInterpolator: StackCardStyleInterpolator = props => {
  const {cardStyle, ...rest} = CardStyleInterpolators.forVerticalIOS(props);
  return {...rest, cardStyle: [cardStyle, styles.sheet]};
};

type SheetRoute = {navigation: {goBack: () => void; isFocused: () => boolean}; route?: object};

/** Makes a full screen a sheet over the current one; a tap beside it goes back. */
export const bottomSheetScreenOptions = ({navigation}: SheetRoute): StackNavigationOptions => ({
  presentation: 'transparentModal',
  headerShown: false,
  gestureEnabled: true,
  gestureDirection: 'vertical',
  cardStyleInterpolator: sheetInterpolator,
  transitionSpec: {
    open: TransitionSpecs.TransitionIOSSpec,
    close: TransitionSpecs.TransitionIOSSpec,
  },
  cardOverlayEnabled: true,
  cardOverlay: () => <BottomSheetScreenBackground navigation={navigation} />,
});

const styles = createStyles({
  sheet: {
    marginTop: GAP,
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    overflow: 'hidden',
  },
});
