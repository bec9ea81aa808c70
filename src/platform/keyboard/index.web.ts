import {isAndroid} from '../device';
import {systemInsets} from '../systemBars';
import type {SystemKeyboard} from './types';

/** Less than this is the browser's own bar coming and going. */
const SMALLEST_KEYBOARD = 100;
/** Android measures its keyboard from the top of this bar. */
const NAVIGATION_BAR = isAndroid ? systemInsets.bottom : 0;

/** A phone's browser makes the visible part of the page smaller by its keyboard. */
export const systemKeyboard: SystemKeyboard = {
  onHeightChange: listener => {
    const {visualViewport} = window;
    let known = 0;
    const measure = () => {
      const hidden = Math.round(window.innerHeight - (visualViewport?.height ?? 0));
      const height = hidden < SMALLEST_KEYBOARD ? 0 : hidden - NAVIGATION_BAR;
      if (height !== known) {
        known = height;
        listener(height);
      }
    };
    visualViewport?.addEventListener('resize', measure);
    return () => visualViewport?.removeEventListener('resize', measure);
  },
};
