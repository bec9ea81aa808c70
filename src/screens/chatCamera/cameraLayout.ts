import {bottomInset, scaleSize, topInset} from '@/core/theme';

export const topOffset = topInset || 5;
export const actionButtonHeight = scaleSize(50);
/** The room below the preview, for the action buttons. */
export const bottomSpace = bottomInset + actionButtonHeight + 2 * scaleSize(15);
export const previewRadius = scaleSize(21);
export const captureButtonSize = 83;
