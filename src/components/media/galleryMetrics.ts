import {createStyles, deviceWidth, scaleSize} from '@/core/theme';

/** The gap between two tiles. */
export const separatorWidth = scaleSize(20);
/** The side inset of a strip of tiles. */
export const containerPadding = scaleSize(24);
/** Three tiles and their gaps fill the width between the insets. */
export const itemSize = (deviceWidth - 2 * containerPadding - 2 * separatorWidth) / 3;

export const tileStyles = createStyles({
  tile: {
    width: itemSize,
    height: itemSize,
    borderRadius: scaleSize(14),
    alignItems: 'center',
    justifyContent: 'center',
  },
  clipped: {overflow: 'hidden'},
});
