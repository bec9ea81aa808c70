import type {BottomSheetBackdropProps} from '@gorhom/bottom-sheet';
import {Pressable, StyleSheet} from 'react-native';
import Animated from 'react-native-reanimated';
import {createStyles} from '@/core/theme';
import {useFadeWithSheet} from './useFadeWithSheet';

type SheetBackdropProps = Pick<BottomSheetBackdropProps, 'animatedIndex'> & {
  /** Without it taps reach the screen below: the library's own takes them while a sheet closes. */
  onPress?: () => void;
};

/** The index runs from -1, below the screen, to 0. */
const RISEN = -0.01;

export const SheetBackdrop = ({animatedIndex, onPress}: SheetBackdropProps) => {
  const dimming = useFadeWithSheet(animatedIndex);
  // While the sheet rises, a tap beside it is the second half of the double tap that opened it.
  const press = () => animatedIndex.get() >= RISEN && onPress?.();
  return (
    <Animated.View
      aria-hidden
      pointerEvents={onPress ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, styles.dark, dimming]}
    >
      {onPress && <Pressable focusable={false} style={StyleSheet.absoluteFill} onPress={press} />}
    </Animated.View>
  );
};

const styles = createStyles({dark: {backgroundColor: '$black5'}});
