import {createStyles, deviceWidth, scaleSize} from '@/core/theme';

/** The gap between two tiles. */
export const separatorWidth = scaleSize(20);
/** The side inset of a strip of tiles. */
export const containerPadding = scaleSize(24);
/** Three tiles and their gaps fill the width between the insets. */
export const itemSize = (deviceWidth - 2 * containerPadding - 2 * separatorWidth) / 3;

/** A strip of tiles that scrolls sideways, to the edges of the screen. */
export const galleryStripStyles = createStyles({
  container: {marginBottom: scaleSize(16), marginHorizontal: -containerPadding},
  list: {marginBottom: scaleSize(8)},
  listContent: {paddingTop: scaleSize(8)},
  separator: {width: separatorWidth},
  padding: {paddingHorizontal: containerPadding},
  /** Before the first tile and after the last one. */
  containerPadding: {width: containerPadding},
});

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
