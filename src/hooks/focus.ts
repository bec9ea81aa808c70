import {useIsFocused as useScreenIsFocused} from '@react-navigation/native';
import {type RefObject, useEffect, useLayoutEffect, useState} from 'react';
import {AppState} from 'react-native';
import {map} from 'rxjs';
import {type ScrollRequest, tabBarTabPressHandler} from '@/core/utilities/tabBarTabPressHandler';
import {backButton} from '@/platform/backButton';
import {isAndroid} from '@/platform/device';
import {ApplicationFocus} from './ApplicationFocus';
import {useObservable} from './useObservable';
import {usePrevious} from './usePrevious';

/** Takes the Android back press while the component is there, unless told otherwise at its start. */
export const useDisabledBackButton = (isEnabled = false) => {
  const [isTaken] = useState(!isEnabled);
  // From the first frame on: a press may be under way when a popup opens.
  useLayoutEffect(() => (isTaken ? backButton.onPress(() => true) : undefined), [isTaken]);
};

export const useIsAppFocused = () =>
  useObservable(
    () => ApplicationFocus.shared().focusState.pipe(map(state => state === 'focused')),
    [],
    AppState.currentState === 'active',
  );

/** Android leaves a text field in an odd state when the application comes back; `onReturn` mends it. */
export const useKeyboardHandlerOnAppStateChange = (
  isKeyboardShown: boolean,
  onReturn: () => void,
) => {
  const isFocused = useIsAppFocused();
  const wasFocused = usePrevious(isFocused);
  useEffect(() => {
    if (isAndroid && isKeyboardShown && isFocused && wasFocused === false) {
      onReturn();
    }
  }, [isFocused, wasFocused, isKeyboardShown, onReturn]);
};

type ScrollableList = {scrollToOffset: (to: {offset: number; animated?: boolean}) => void};

/** The list may still be drawing what it got together with the request. */
const SCROLL_DELAY = 150;

/** Brings the list to its top when that was asked for, at the latest when its screen is focused. */
export const useListScrollToTopOnTabPress = (
  list: RefObject<ScrollableList | null>,
  request: ScrollRequest = tabBarTabPressHandler,
) => {
  const isFocused = useScreenIsFocused();
  const shouldScroll = useObservable(
    () => request.shouldScrollToTop$,
    [request],
    request.shouldScrollToTop,
  );
  useEffect(() => {
    if (isFocused && shouldScroll) {
      // It also ends a request whose screen has gone meanwhile.
      setTimeout(() => {
        list.current?.scrollToOffset({offset: 0, animated: true});
        request.setShouldScrollToTop(false);
      }, SCROLL_DELAY);
    }
  }, [isFocused, list, request, shouldScroll]);
};
