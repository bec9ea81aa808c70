import {deviceWidth, scaleSizeByHeight} from '@/core/theme';

/** The size of the card in the profile popup. */
export const cardWidth = deviceWidth - 40;
export const cardHeight = scaleSizeByHeight(468);
