/*
 * Holds the styles that the banner contents share, and a helper for scaled squares.
 */
import {createStyles, scaleSize} from '@/core/theme';

/**
 * Expects an unscaled size; one that is already scaled would be scaled twice.
 */
export const square = (size: number) => ({width: scaleSize(size), height: scaleSize(size)});

export const contentStyles = createStyles({
  row: {flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: scaleSize(16)},
  avatar: {...square(48), borderRadius: scaleSize(24)},
  middle: {flex: 1, marginLeft: scaleSize(12)},
  text: {
    flexShrink: 1,
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    color: '$white',
  },
});
