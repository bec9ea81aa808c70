/*
 * Styles that the partners' screens can share: spacing for content and buttons, and the divider
 * that `PartnerRows` draws above each row but the first.
 */
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';

export const partnerStyles = createStyles({
  content: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(16),
  },
  text: {marginTop: scaleSizeByHeight(12)},
  line: {borderTopWidth: 1, borderTopColor: '$frenchLilacLight'},
  buttons: {
    gap: scaleSize(16),
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(48),
  },
});
