import {memo} from 'react';
import {useKeyboard} from '@/hooks/keyboard';

/** Draws nothing; while it is there, the keyboard's height is remembered. */
export const KeyboardListener = memo(() => {
  useKeyboard();
  return null;
});
