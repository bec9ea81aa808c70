import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';

export const textStyles = createStyles({
  /** Title and texts of a screen that does not scroll. */
  block: {paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  paragraph: {marginTop: scaleSizeByHeight(12)},
  centred: {textAlign: 'center'},
});
