import {deviceWidth} from '@/core/theme';

/** Beyond this offset, or this speed in points per second, a release decides. */
export const MAX_MOVE_OFFSET = deviceWidth / 5;
const MIN_VELOCITY_VALUE = 1000;

export const MIN_BLUR_AMOUNT = 3;
export const MAX_BLUR_AMOUNT = 32;
export const MAX_OVERLAY_OPACITY = 0.37;
const MAX_CARD_ROTATE = 5.34;
const MAX_BUTTON_SCALE = 1.3;

export const isDecided = (offset: number, velocity: number) => {
  'worklet';
  return Math.abs(offset) > MAX_MOVE_OFFSET || Math.abs(velocity) > MIN_VELOCITY_VALUE;
};

/** In degrees: a card that moves to the right turns counter-clockwise. */
export const tiltAt = (offset: number) => {
  'worklet';
  return -Math.sign(offset) * Math.min(Math.abs(offset) / 20, MAX_CARD_ROTATE);
};

/** A button grows while the card comes towards its side, and fades while it moves away. */
export const buttonLookAt = (towards: number, width: number) => {
  'worklet';
  // On a narrow phone nothing would be left of the distance.
  const fadeDistance = Math.max(width / 5 - 70, 1);
  return towards >= 0
    ? {scale: Math.min(1 + towards / width, MAX_BUTTON_SCALE), opacity: 1}
    : {scale: 1, opacity: Math.max(1 + towards / fadeDistance, 0)};
};
