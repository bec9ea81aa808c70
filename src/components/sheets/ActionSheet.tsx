import {BottomSheetView} from '@gorhom/bottom-sheet';
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {SheetCloseButton, SheetFrame} from './SheetFrame';
import {type SheetLook, useCommonParams} from './useCommonParams';
import {useOpenings} from './useOpenings';

type ActionSheetProps = SheetLook & {
  isOpen: boolean;
  /** The member closes it: by its button, a drag, a tap beside it or Android's back button. */
  close: () => void;
  showHandle: boolean;
  children: ReactNode;
};

const Showing = ({isOpen, close, showHandle, children, ...look}: ActionSheetProps) => {
  const {bottomSheetRef, isGone, closeOnce, renderBackdrop, onContentLayout, ...movement} =
    useCommonParams(isOpen, close, look);
  if (isGone) {
    return null;
  }
  return (
    <SheetFrame
      ref={bottomSheetRef}
      {...movement}
      enablePanDownToClose
      backdropComponent={renderBackdrop}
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
          <SheetCloseButton onPress={closeOnce} />
        </View>
      </BottomSheetView>
    </SheetFrame>
  );
};

/** A sheet over its parent: as high as its content, with a close button. */
export const ActionSheet = (props: ActionSheetProps) => {
  const openings = useOpenings(props.isOpen);
  return openings > 0 && <Showing key={openings} {...props} />;
};

const styles = createStyles({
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
});
