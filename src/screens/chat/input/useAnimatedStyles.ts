import type {CSSStyle} from 'react-native-reanimated';
import {deviceHeight, scaleSize} from '@/core/theme';
import {useSavedKeyboardHeight} from '@/hooks/keyboard';
import {
  activeTabsGap,
  chatHeaderHeight,
  chatInputPaddingBottom,
  chatInputPaddingVertical,
  inputHeight,
  inputMaxHeight,
  tabBackgroundOffset,
  tabsGap,
  tabWidth,
} from '../chatLayout';
import {buttonSize, PANEL_TIME, secondTabOffset, sidePadding, tabBarInset} from './inputLayout';
import type {PanelState} from './usePanel';

const USUAL_TIME = 300;
const BUTTON_TIME = 100;
const SEARCH_HEIGHT = deviceHeight - chatHeaderHeight - 10;

type Moving = 'opacity' | 'height' | 'maxHeight' | 'paddingBottom' | 'left' | 'right';

/** Each change of these values is a transition, which runs on the interface thread. */
const moving = (values: Partial<Record<Moving, number>>, time = USUAL_TIME) =>
  ({
    ...values,
    transitionProperty: Object.keys(values) as Moving[],
    transitionDuration: time,
    transitionTimingFunction: 'ease-in-out',
  }) satisfies CSSStyle;

export const shown = (isShown: boolean, time?: number) => ({
  ...moving({opacity: isShown ? 1 : 0}, time),
  pointerEvents: isShown ? ('auto' as const) : ('none' as const),
});

/**
 * Where the parts of the input stand. For the tab bar the field fades out, and the media and the
 * stickers button slide into their places on it.
 */
export const useAnimatedStyles = (panel: PanelState, isSmallStickerButtonOffset: boolean) => {
  const {stickersOpened, showMediaOptionsTabBar: hasTabs, gifSearchBarFocused, tab} = panel;
  const keyboardHeight = useSavedKeyboardHeight();
  const openHeight = gifSearchBarFocused ? SEARCH_HEIGHT : keyboardHeight;
  const markSteps = tab === 'stickers' ? 1 : 2;
  const markOffset = tabsGap - tabBackgroundOffset + markSteps * (tabWidth + activeTabsGap);
  // The send button keeps its room behind the field while it is invisible.
  const stickersOffset =
    tabBarInset + secondTabOffset - (isSmallStickerButtonOffset ? buttonSize + sidePadding : 0);
  const paddingBottom = stickersOpened ? chatInputPaddingVertical : chatInputPaddingBottom;

  return {
    openHeight,
    barStyle: moving({paddingBottom}, PANEL_TIME),
    stickersKeyboardStyle: moving({height: stickersOpened ? openHeight : 0}, PANEL_TIME),
    sendButtonStyle: shown(!hasTabs, BUTTON_TIME),
    inputStyle: shown(!hasTabs),
    inputContainerStyle: moving({maxHeight: hasTabs ? inputHeight : inputMaxHeight}),
    mediaOptionsStyle: shown(hasTabs),
    activeTabStyle: moving({opacity: hasTabs ? 1 : 0, right: hasTabs ? markOffset : 0}),
    cameraButtonStyle: moving({left: hasTabs ? tabBarInset + tabsGap : 0}),
    stickersButtonStyle: moving({right: hasTabs ? stickersOffset : scaleSize(9)}),
  };
};

export type InputStyles = ReturnType<typeof useAnimatedStyles>;
