import {scaleSize, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';

/** The same on the card and in its gallery, so that the buttons stay under the thumb. */
export const buttonColumnPlace = {
  position: 'absolute',
  right: scaleSize(14),
  bottom: tabBarHeightWithOffset + scaleSizeByHeight(99),
} as const;
