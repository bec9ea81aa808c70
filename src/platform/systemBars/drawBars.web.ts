import {isIOS} from '../device';
import type {SystemInsets} from './types';

const BAR =
  'position:fixed;left:0;right:0;z-index:1;display:flex;align-items:center;justify-content:space-evenly;font:600 15px sans-serif;color:#444;';

/** The status bar takes the style that the application has asked for. */
const LIGHT_STATUS_BAR =
  '<style>[data-status-bar=light-content] [data-bar=top] b{color:#fff}</style>';

const pill = (width: number, height: number) =>
  `<i style="width:${width}px;height:${height}px;border-radius:${height}px;background:#000"></i>`;

const addBar = (edge: keyof SystemInsets, height: number, content: string, style = '') =>
  document.body.insertAdjacentHTML(
    'beforeend',
    `<div aria-hidden="true" data-bar="${edge}" style="${BAR}${edge}:0;height:${height}px;${style}">${content}</div>`,
  );

/** Lays the bars over the page. As on a phone, what lies under one cannot be pressed. */
export const drawBars = ({top, bottom}: SystemInsets) => {
  document.head.insertAdjacentHTML('beforeend', LIGHT_STATUS_BAR);
  addBar('top', top, `<b>9:41</b>${isIOS ? pill(126, 32) : pill(14, 14)}<b>100%</b>`);
  if (isIOS) {
    addBar('bottom', bottom, pill(140, 5), 'pointer-events:none');
  } else {
    addBar('bottom', bottom, '<b>◀</b><b>●</b><b>■</b>', 'background:#fffc');
  }
};
