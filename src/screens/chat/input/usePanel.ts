import {useNavigation} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {Keyboard, type TextInput} from 'react-native';
import {useKeyboardHandlerOnAppStateChange} from '@/hooks/focus';
import {useKeyboard, useKeyboardDismisser} from '@/hooks/keyboard';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useOnFocus} from '@/hooks/useOnFocus';
import {isAndroid} from '@/platform/device';
import {isBrowser} from '@/platform/isBrowser';
import {systemKeyboard} from '@/platform/keyboard';
import {PANEL_TIME} from './inputLayout';

export type PanelState = {
  /** The room under the bar, which keyboard, stickers and GIFs share. */
  stickersOpened: boolean;
  /** A white cover hides the panel's content, so that it does not flash before the keyboard. */
  stickersPlaceholderVisible: boolean;
  /** The tab bar stands in the field's place. */
  showMediaOptionsTabBar: boolean;
  tab: 'stickers' | 'gifs';
  gifSearchBarFocused: boolean;
};

type Input = {hasExtras: boolean; triggerTap: number; onFocus: () => void; onBlur: () => void};

const CLOSED = {
  stickersOpened: false,
  stickersPlaceholderVisible: true,
  showMediaOptionsTabBar: false,
  gifSearchBarFocused: false,
};
const TYPING = {stickersOpened: true, showMediaOptionsTabBar: false, gifSearchBarFocused: false};

/** Every screen that opens over the chat closes the panel, and must not wait for it to be drawn. */
const withChanges = (state: PanelState, changes: Partial<PanelState>) =>
  Object.entries(changes).every(([key, value]) => state[key as keyof PanelState] === value)
    ? state
    : {...state, ...changes};

/**
 * The screen does not move for the keyboard. The panel opens to its height instead, so that the bar
 * stays where it is when keyboard, stickers and GIFs take each other's place.
 */
export const usePanel = ({hasExtras, triggerTap, onFocus, onBlur}: Input) => {
  const navigation = useNavigation();
  const field = useRef<TextInput>(null);
  const [state, setState] = useState<PanelState>({...CLOSED, tab: 'stickers'});
  const [isFocusPending, setFocusPending] = useState(false);
  const isKeyboardShown = useKeyboard() > 0;
  const isClosed = !state.stickersOpened && !isKeyboardShown;
  const isTyping = state.stickersOpened && !state.showMediaOptionsTabBar;
  useKeyboardDismisser();

  const change = (changes: Partial<PanelState>) => {
    setFocusPending(false);
    setState(former => withChanges(former, changes));
  };
  const open = (changes: Partial<PanelState>) => {
    change(changes);
    onFocus();
  };
  const close = () => {
    change(CLOSED);
    Keyboard.dismiss();
  };

  /** Android's back button leaves the focus in the field, and a field that has it raises nothing. */
  const raiseKeyboard = () => {
    if (isAndroid && !isKeyboardShown) {
      field.current?.blur();
    }
    field.current?.focus();
  };
  const onRoomMade = useEffectEvent(raiseKeyboard);

  const showKeyboard = () => {
    if (!navigation.isFocused()) {
      return;
    }
    open(TYPING);
    if (isAndroid && isClosed) {
      // Android tells of its keyboard only when that is up, so the room is made first.
      setFocusPending(true);
    } else {
      raiseKeyboard();
    }
  };
  useEffect(() => {
    const timer = isFocusPending ? setTimeout(() => onRoomMade(), PANEL_TIME) : undefined;
    return () => clearTimeout(timer);
  }, [isFocusPending]);

  // Android's back button takes the keyboard away and leaves the panel.
  const onKeyboardHeight = useEffectEvent((height: number) => {
    if (isAndroid && height === 0 && isTyping && !isFocusPending) {
      if (hasExtras) {
        change({stickersPlaceholderVisible: false});
      } else {
        close();
      }
    }
  });
  useEffect(() => systemKeyboard.onHeightChange(height => onKeyboardHeight(height)), []);

  const onTapOutside = useEffectEvent(close);
  useEffect(() => {
    if (triggerTap !== 0) {
      onTapOutside();
    }
  }, [triggerTap]);

  const onClosed = useEffectEvent(onBlur);
  useEffect(() => {
    if (isClosed) {
      onClosed();
    }
  }, [isClosed]);

  useOnFocus(() => () => change(CLOSED));

  useKeyboardHandlerOnAppStateChange(isKeyboardShown && isTyping, () => {
    Keyboard.dismiss();
    field.current?.focus();
  });

  const panel = {
    ...state,
    /** A tap on the field must open the panel before it may raise the keyboard. */
    hasTrigger: isAndroid && isClosed,
    close,
    showKeyboard,
    onFieldFocus: () => open({...TYPING, ...(!isAndroid && {stickersPlaceholderVisible: false})}),
    /** A browser gives the focus to a button that is pressed. */
    keepKeyboard: () => isBrowser && isTyping && field.current?.focus(),
    backToKeyboard: () => {
      change({tab: 'stickers'});
      showKeyboard();
    },
    showStickers: () => {
      open({
        stickersOpened: true,
        stickersPlaceholderVisible: false,
        showMediaOptionsTabBar: true,
        tab: 'stickers',
        gifSearchBarFocused: false,
      });
      Keyboard.dismiss();
    },
    showGifs: () => change({tab: 'gifs'}),
    enterGifSearch: () => change({gifSearchBarFocused: true}),
    leaveGifSearch: () => change({gifSearchBarFocused: false}),
  };
  return {field, panel};
};
