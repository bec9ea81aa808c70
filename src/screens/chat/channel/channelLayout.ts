import {deviceWidth, scaleSize} from '@/core/theme';

/** From one edge of the channel's log to the other. */
export const fullWidth = Math.round(deviceWidth - 2 * scaleSize(24));

/** Of a photo or video that stands alone. */
export const narrowWidth = Math.round(scaleSize(251));
