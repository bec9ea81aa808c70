/*
 * Sizes and styles that the media views share: `box` clips what it holds, and a `layer` covers the
 * whole of its parent.
 */
import {createStyles, photoMessageHeight, photoMessageWidth, scaleSize} from '@/core/theme';

/**
 * Both sizes are scaled already.
 */
export const photoWidth = scaleSize(photoMessageWidth);
export const photoHeight = scaleSize(photoMessageHeight);

export const mediaStyles = createStyles({
  box: {
    width: photoWidth,
    height: photoHeight,
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: '$white5',
  },
  layer: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  centred: {alignItems: 'center', justifyContent: 'center'},
  whiteText: {color: '$white', textAlign: 'center'},
});
