import {scaleSize, scaleSizeByHeight} from '@/core/theme';

/** The framed countdown follows the screen's height, as far as a narrow screen has room for it. */
export const timerSize = (size: number) => Math.min(scaleSizeByHeight(size), scaleSize(size * 1.1));
