import type {BarStyle} from './types';

/** A browser has no such bar; the mark shows what the application asked for. */
export const setBarStyle = (style: BarStyle) => {
  document.body.dataset.statusBar = style;
};
