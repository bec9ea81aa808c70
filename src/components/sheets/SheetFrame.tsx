import BottomSheet, {
  type BottomSheetBackgroundProps,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import type {Ref} from 'react';
import {Image, TouchableOpacity, View} from 'react-native';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';

// The library's own frame, background and handle each announce themselves as a slider.
const SILENT = {accessible: false, accessibilityRole: null, accessibilityLabel: null};

const Background = ({style}: BottomSheetBackgroundProps) => (
  <View pointerEvents="none" style={[style, styles.background]} />
);

/** The library's sheet as ours look: white, rounded, and as high as its snap points say. */
export const SheetFrame = (props: BottomSheetProps & {ref: Ref<BottomSheet>}) => (
  <BottomSheet
    {...SILENT}
    enableDynamicSizing={false}
    backgroundComponent={Background}
    handleComponent={null}
    {...props}
  />
);

export const SheetCloseButton = ({onPress}: {onPress: () => void}) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={Resources.strings.close}
    hitSlop={hitSlop}
    style={styles.closeButton}
    onPress={onPress}
  >
    <Image source={Resources.images.closeIconBlack()} style={styles.closeIcon} />
  </TouchableOpacity>
);

const styles = createStyles({
  background: {
    borderTopLeftRadius: scaleSize(30),
    borderTopRightRadius: scaleSize(30),
    backgroundColor: '$white',
  },
  closeButton: {position: 'absolute', top: scaleSize(17), right: scaleSize(15)},
  closeIcon: {width: scaleSize(24), height: scaleSize(24)},
});
