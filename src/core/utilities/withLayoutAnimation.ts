import {animateNextLayout} from '@/platform/layoutAnimation';

/**
 * Animates the next change of the layout, unless it is to be skipped. Gives back a function: the
 * change itself, or one that returns what has already changed.
 */
export const withLayoutAnimation = <T>(change: T, isSkipped = false) => {
  if (!isSkipped) {
    animateNextLayout();
  }
  type Result = T extends (...args: never[]) => unknown ? T : () => T;
  return (typeof change === 'function' ? change : () => change) as Result;
};
