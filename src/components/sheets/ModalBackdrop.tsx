import type {BottomSheetBackdropProps} from '@gorhom/bottom-sheet';
import {Pressable, StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Blur} from '@/components/Blur';
import {createStyles} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {useFadeWithSheet} from './useFadeWithSheet';

type ModalBackdropProps = Pick<BottomSheetBackdropProps, 'animatedIndex' | 'style'> & {
  /** Without it, as while the sheet closes, touches reach the screen below. */
  dismissModal?: () => void;
};

/** Blurs the screen behind a sheet. A touch counts at once, also while the sheet still rises. */
export const ModalBackdrop = ({animatedIndex, style, dismissModal}: ModalBackdropProps) => (
  <Animated.View
    aria-hidden
    testID="modal-backdrop"
    pointerEvents={dismissModal ? 'auto' : 'none'}
    style={[StyleSheet.absoluteFill, style, useFadeWithSheet(animatedIndex)]}
  >
    <Blur type="dark" amount={14} style={StyleSheet.absoluteFill} />
    {isIOS && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
    {dismissModal && (
      <Pressable focusable={false} style={StyleSheet.absoluteFill} onPress={dismissModal} />
    )}
  </Animated.View>
);

const styles = createStyles({veil: {backgroundColor: '$white2'}});
