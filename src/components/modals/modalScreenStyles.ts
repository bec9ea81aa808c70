/*
 * Holds the styles of the centred modal and the button width that follows from its paddings.
 */
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';

const SCREEN_PADDING = scaleSize(16);
/**
 * Counts twice in `buttonWidth`, as does the screen's padding: a width of 390 without scaling
 * gives 390 - 32 - 64 = 294. The panel sets no width of its own, so such a button stretches it to
 * 294 + 64 = 358, just inside the screen's padding.
 */
const PANEL_PADDING = scaleSize(32);

/** The width of a button that fills the panel of a centred modal. */
export const buttonWidth = deviceWidth - 2 * SCREEN_PADDING - 2 * PANEL_PADDING;

const fill = {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0} as const;

export const modalScreenStyles = createStyles({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SCREEN_PADDING,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  backdrop: fill,
  androidDimming: {...fill, backgroundColor: '$black5'},
  lightening: {...fill, backgroundColor: '$white2'},
  panel: {
    alignItems: 'center',
    paddingHorizontal: PANEL_PADDING,
    paddingVertical: scaleSizeByHeight(40),
    borderRadius: scaleSize(30),
    backgroundColor: '$frenchLilacLight',
  },
  blackPanel: {backgroundColor: '$black'},
  closeButton: {
    position: 'absolute',
    top: scaleSize(17),
    right: scaleSize(15),
    width: scaleSize(24),
    height: scaleSize(24),
  },
  closeIcon: {width: '100%', height: '100%', tintColor: '$black'},
  whiteIcon: {tintColor: '$white'},
});
