import {createStyles, scaleSize} from '@/core/theme';

export const cardHeight = scaleSize(222);
/** In degrees. */
export const underlayRotation = -16.45;

const size = {width: scaleSize(174), height: cardHeight};

export const cardStyles = createStyles({
  size,
  /** The underlay, the face and the back lie on one another. */
  layer: {...size, position: 'absolute', borderRadius: scaleSize(16)},
});
