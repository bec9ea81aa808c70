import type BottomSheet from '@gorhom/bottom-sheet';
import type {BottomSheetBackdropProps} from '@gorhom/bottom-sheet';
import {useCallback, useEffect, useRef, useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {deviceHeight, scaleSize} from '@/core/theme';
import {backButton} from '@/platform/backButton';
import {ModalBackdrop} from './ModalBackdrop';
import {SheetBackdrop} from './SheetBackdrop';

export const defaultModalHeight = scaleSize(224);

/** The library does not tell the end of a closing that began before the sheet was measured. */
const LONGEST_CLOSING = 800;

export type SheetLook = {
  /** The screen behind it is blurred, not only dimmed. */
  isBlurred?: boolean;
  minHeight?: number;
};

/**
 * One showing of a sheet: it is as high as its content and closes when the value is cleared. `close`
 * runs at most once, at the moment when the member closes it, in whichever way.
 */
export const useCommonParams = (
  value: unknown,
  close: () => void,
  {isBlurred, minHeight = defaultModalHeight}: SheetLook = {},
) => {
  const bottomSheetRef = useRef<BottomSheet>(null);
  const [contentHeight, setContentHeight] = useState(0);
  const [isGone, setGone] = useState(false);
  const isOpen = Boolean(value);

  // When a movement ends, the library calls the handlers that it had at its beginning.
  const pendingClose = useRef<() => void>(undefined);
  useEffect(() => {
    pendingClose.current = isOpen ? close : undefined;
    return () => {
      pendingClose.current = undefined;
    };
  }, [isOpen, close]);

  const closeOnce = useCallback(() => {
    const action = pendingClose.current;
    pendingClose.current = undefined;
    action?.();
  }, []);

  useEffect(() => {
    if (isOpen) {
      return backButton.onPress(() => {
        closeOnce();
        return true;
      });
    }
    bottomSheetRef.current?.forceClose();
    const timer = setTimeout(() => setGone(true), LONGEST_CLOSING);
    return () => clearTimeout(timer);
  }, [isOpen, closeOnce]);

  const renderBackdrop = useCallback(
    ({animatedIndex}: BottomSheetBackdropProps) => {
      const onPress = isOpen ? closeOnce : undefined;
      return isBlurred ? (
        <ModalBackdrop animatedIndex={animatedIndex} dismissModal={onPress} />
      ) : (
        <SheetBackdrop animatedIndex={animatedIndex} onPress={onPress} />
      );
    },
    [isOpen, isBlurred, closeOnce],
  );

  const height = Math.max(minHeight, contentHeight);
  return {
    bottomSheetRef,
    isGone,
    closeOnce,
    renderBackdrop,
    snapPoints: [Math.min(height, deviceHeight)],
    onContentLayout: (event: LayoutChangeEvent) =>
      setContentHeight(event.nativeEvent.layout.height),
    /** The member has dragged the sheet down and let go. */
    onAnimate: (_from: number, to: number) => {
      if (to === -1) {
        closeOnce();
      }
    },
    onClose: () => {
      closeOnce();
      setGone(true);
    },
  };
};
