import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetModal,
} from '@gorhom/bottom-sheet';
import {useEffect, useRef, useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {deviceHeight, scaleSize} from '@/core/theme';

export const defaultModalHeight = scaleSize(224);
export const itemHeight = scaleSize(49);

/**
 * What the application-wide sheets share: the sheet shows while there is a value, is as high as its
 * content, and `close` runs once however the member closes it.
 */
export const useCommonParams = (value: unknown, close: () => void) => {
  const bottomSheetRef = useRef<BottomSheetModal>(null);
  const [contentHeight, setContentHeight] = useState(0);
  // A sheet that is told to close when it has closed already never opens again.
  const isPresented = useRef(false);
  const isOpen = Boolean(value);

  useEffect(() => {
    if (isOpen) {
      isPresented.current = true;
      bottomSheetRef.current?.present();
    } else if (isPresented.current) {
      bottomSheetRef.current?.dismiss();
    }
  }, [isOpen]);

  const height = Math.max(defaultModalHeight, contentHeight);
  return {
    bottomSheetRef,
    snapPoints: [`${Math.min(100, (height / deviceHeight) * 100)}%`],
    renderBackdrop: (props: BottomSheetBackdropProps) => (
      <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} />
    ),
    onContentLayout: (event: LayoutChangeEvent) =>
      setContentHeight(event.nativeEvent.layout.height),
    /** The member dragged the sheet down or pressed beside it; the value is still there. */
    onDismiss: () => {
      isPresented.current = false;
      if (isOpen) {
        close();
      }
    },
  };
};
