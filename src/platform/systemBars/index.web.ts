import {isIOS} from '../device';
import {drawBars} from './drawBars.web';
import type {SystemInsets} from './types';

const KEY = 'orvel.bars';

const IPHONE = {top: 47, bottom: 34};
const ANDROID_WITH_BUTTONS = {top: 24, bottom: 48};

/** With `?bars=on` a browser plays the bars of its phone; the choice holds for the tab. */
const chosen = new URLSearchParams(location.search).get('bars') ?? sessionStorage.getItem(KEY);
sessionStorage.setItem(KEY, chosen ?? 'off');

const played = isIOS ? IPHONE : ANDROID_WITH_BUTTONS;

export const hasStartedWithoutWindow = false;

export const systemInsets: SystemInsets = chosen === 'on' ? played : {top: 0, bottom: 0};

if (chosen === 'on') {
  drawBars(played);
}
