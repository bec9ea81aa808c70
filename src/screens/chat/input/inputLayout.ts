import {defaultIconSize, deviceWidth, scaleSize} from '@/core/theme';
import {tabsGap} from '../chatLayout';

/** How long the panel takes to open or close, in milliseconds. */
export const PANEL_TIME = 200;

export const sidePadding = scaleSize(16);
export const buttonSize = scaleSize(42);
/** From the top of the line to its icons. */
export const iconTop = scaleSize(10);
/** What the media button takes of the line. */
export const mediaButtonRoom = scaleSize(40);

export const tabBarWidth = scaleSize(276);
/** From either end of the line to the tab bar, which is centred on the screen. */
export const tabBarInset = (deviceWidth - 2 * sidePadding - tabBarWidth) / 2;
/** From either end of the tab bar to the second of its four buttons. */
export const secondTabOffset = 2 * tabsGap + defaultIconSize;
