import {BottomSheetModal, BottomSheetModalProvider, BottomSheetView} from '@gorhom/bottom-sheet';
import type {ReactNode} from 'react';
import {Image, TouchableOpacity, View} from 'react-native';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {useCommonParams} from './useCommonParams';

type ActionSheetProps = {
  isOpen: boolean;
  close: () => void;
  showHandle: boolean;
  children: ReactNode;
};

/** The frame of the application-wide sheets: as high as its content, with a close button. */
export const ActionSheet = ({isOpen, close, showHandle, children}: ActionSheetProps) => {
  const {bottomSheetRef, snapPoints, renderBackdrop, onContentLayout, onDismiss} = useCommonParams(
    isOpen,
    close,
  );
  return (
    <BottomSheetModalProvider>
      <BottomSheetModal
        ref={bottomSheetRef}
        index={0}
        snapPoints={snapPoints}
        enableDynamicSizing={false}
        enableDismissOnClose
        backdropComponent={renderBackdrop}
        backgroundStyle={styles.background}
        handleStyle={styles.handle}
        handleIndicatorStyle={showHandle ? styles.grabber : styles.hiddenGrabber}
        onDismiss={onDismiss}
      >
        <BottomSheetView>
          <View style={styles.content} onLayout={onContentLayout}>
            {children}
          </View>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={Resources.strings.close}
            hitSlop={hitSlop}
            style={styles.closeButton}
            onPress={close}
          >
            <Image source={Resources.images.closeIconBlack()} style={styles.closeIcon} />
          </TouchableOpacity>
        </BottomSheetView>
      </BottomSheetModal>
    </BottomSheetModalProvider>
  );
};

const styles = createStyles({
  background: {borderRadius: scaleSize(30), backgroundColor: '$white'},
  // The handle lies over the content, whose measured height is then the sheet's.
  handle: {position: 'absolute', top: 0, right: 0, left: 0},
  grabber: {width: 42, backgroundColor: '$newTextInputBorderColor'},
  hiddenGrabber: {backgroundColor: 'transparent'},
  content: {
    paddingTop: scaleSize(32),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(32),
  },
  closeButton: {position: 'absolute', top: scaleSize(17), right: scaleSize(15)},
  closeIcon: {width: scaleSize(24), height: scaleSize(24)},
});
