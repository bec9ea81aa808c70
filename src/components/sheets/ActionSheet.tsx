import BottomSheet, {type BottomSheetBackgroundProps, BottomSheetView} from '@gorhom/bottom-sheet';
import {type ReactNode, useState} from 'react';
import {Image, TouchableOpacity, View} from 'react-native';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {useCommonParams} from './useCommonParams';

type ActionSheetProps = {
  isOpen: boolean;
  /** The member closes it: by its button, a drag, a tap beside it or Android's back button. */
  close: () => void;
  showHandle: boolean;
  children: ReactNode;
};

// The library's own frame, background and handle each announce themselves as a slider.
const SILENT = {accessible: false, accessibilityRole: null, accessibilityLabel: null};

const Background = ({style}: BottomSheetBackgroundProps) => (
  <View pointerEvents="none" style={[style, styles.background]} />
);

const Showing = ({isOpen, close, showHandle, children}: ActionSheetProps) => {
  const {bottomSheetRef, isGone, closeOnce, renderBackdrop, onContentLayout, ...movement} =
    useCommonParams(isOpen, close);
  if (isGone) {
    return null;
  }
  return (
    <BottomSheet
      ref={bottomSheetRef}
      {...movement}
      {...SILENT}
      enableDynamicSizing={false}
      enablePanDownToClose
      backdropComponent={renderBackdrop}
      backgroundComponent={Background}
      handleComponent={null}
    >
      <BottomSheetView>
        <View
          role="dialog"
          aria-modal={isOpen}
          style={styles.content}
          onAccessibilityEscape={closeOnce}
          onLayout={onContentLayout}
        >
          {showHandle && <View style={styles.grabber} />}
          {children}
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={Resources.strings.close}
            hitSlop={hitSlop}
            style={styles.closeButton}
            onPress={closeOnce}
          >
            <Image source={Resources.images.closeIconBlack()} style={styles.closeIcon} />
          </TouchableOpacity>
        </View>
      </BottomSheetView>
    </BottomSheet>
  );
};

/** A sheet over its parent: as high as its content, with a close button. */
export const ActionSheet = (props: ActionSheetProps) => {
  const {isOpen} = props;
  // Each opening gets a sheet of its own, so that it need not wait for the last one to close.
  const [seen, setSeen] = useState({isOpen: false, openings: 0});
  if (seen.isOpen !== isOpen) {
    setSeen({isOpen, openings: seen.openings + (isOpen ? 1 : 0)});
  }
  return seen.openings > 0 && <Showing key={seen.openings} {...props} />;
};

const styles = createStyles({
  background: {
    borderTopLeftRadius: scaleSize(30),
    borderTopRightRadius: scaleSize(30),
    backgroundColor: '$white',
  },
  grabber: {
    position: 'absolute',
    top: 10,
    alignSelf: 'center',
    width: 42,
    height: 4,
    borderRadius: 2,
    backgroundColor: '$newTextInputBorderColor',
  },
  content: {
    paddingTop: scaleSize(32),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(32),
  },
  closeButton: {position: 'absolute', top: scaleSize(17), right: scaleSize(15)},
  closeIcon: {width: scaleSize(24), height: scaleSize(24)},
});
