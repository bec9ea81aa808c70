// Sizes that the header, the input and the input's animations must agree on.
import {bottomInset, defaultIconSize, scaleSize, topInset} from '@/core/theme';

/** From the top of the screen to the standard header's bottom border. */
export const chatHeaderHeight = topInset + 2 * scaleSize(10) + scaleSize(21) + scaleSize(24) + 1;

export const inputHeight = scaleSize(44);
/** Beyond it the field scrolls. */
export const inputMaxHeight = scaleSize(190);
export const chatInputPaddingVertical = scaleSize(16);
/** While the keyboard and the panel are closed. */
export const chatInputPaddingBottom = chatInputPaddingVertical + bottomInset;
/** Of the closed bar with one line. */
export const chatInputHeight = chatInputPaddingBottom + chatInputPaddingVertical + inputHeight;

/** Of the mark under the media tab bar's active tab. */
export const tabWidth = scaleSize(58);
export const tabsGap = scaleSize(36);
export const activeTabsGap = scaleSize(3);
/** How far the mark overhangs an icon on each side. */
export const tabBackgroundOffset = (tabWidth - defaultIconSize) / 2;
