import {HEADER_HEIGHT_WITH_INSET} from '@/core/theme';

/** How far a tab's header has gone, from 0 to 1, when its list is scrolled to `offset`. */
export const headerProgress = (offset: number) => {
  'worklet';
  return Math.min(Math.max(offset / HEADER_HEIGHT_WITH_INSET, 0), 1);
};
