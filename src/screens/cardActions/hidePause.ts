import {valueHolder} from '@/core/state/valueHolder';

const DOUBLE_TAP = 300;

/**
 * On for a moment after a feed card was hidden: the next member moves up under the finger, and
 * hiding cannot be taken back.
 */
export const hidePause = valueHolder<'isOn', boolean>('isOn', false);

/** Counted from the next frame, as a slow phone hears the second tap only after drawing the card. */
export const pauseHiding = () => {
  hidePause.setIsOn(true);
  requestAnimationFrame(() => setTimeout(() => hidePause.setIsOn(false), DOUBLE_TAP));
};
