import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetModal,
} from '@gorhom/bottom-sheet';
import {useEffect, useRef, useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {Blur} from '@/components/Blur';
import {createStyles, deviceHeight, scaleSize} from '@/core/theme';
import {isIOS} from '@/platform/device';

export const defaultModalHeight = scaleSize(224);
export const itemHeight = scaleSize(49);

/**
 * What the application-wide sheets share: the sheet shows while there is a value, is as high as its
 * content, and `close` runs once however the member closes it.
 */
export const useCommonParams = (value: unknown, close: () => void) => {
  const bottomSheetRef = useRef<BottomSheetModal>(null);
  const [contentHeight, setContentHeight] = useState(0);
  const isOpen = Boolean(value);

  useEffect(() => {
    if (isOpen) {
      bottomSheetRef.current?.present();
    } else {
      bottomSheetRef.current?.dismiss();
    }
  }, [isOpen]);

  const height = Math.max(defaultModalHeight, contentHeight);
  return {
    bottomSheetRef,
    snapPoints: [`${Math.min(100, (height / deviceHeight) * 100)}%`],
    renderBackdrop: (props: BottomSheetBackdropProps) => (
      <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1}>
        {isIOS && <Blur type="dark" amount={4} style={styles.blur} />}
      </BottomSheetBackdrop>
    ),
    onContentLayout: (event: LayoutChangeEvent) =>
      setContentHeight(event.nativeEvent.layout.height),
    /** The member dragged the sheet down or pressed beside it; the value is still there. */
    onDismiss: () => {
      if (isOpen) {
        close();
      }
    },
  };
};

const styles = createStyles({blur: {flex: 1}});
