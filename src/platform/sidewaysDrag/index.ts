import type {UseSidewaysDrag} from './types';

/** A phone cancels presses and scrolls by itself when a gesture takes the finger. */
export const useSidewaysDrag: UseSidewaysDrag = () => {};
