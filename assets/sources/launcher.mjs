import {at, box, circle, gradient, main, picture, white} from './paint.mjs';
import {heart, mark} from './things.mjs';

/** The hearts of the mark in white, for a ground of the main colour. */
const whiteHearts = size =>
  [
    [92, -26, 0.2, 0],
    [69, -16, 0.45, 1],
    [46, -6, 0.75, 2],
    [24, 4, 1, 3],
  ]
    .map(([width, turn, opacity, shift]) => heart(shift * size, 3 * size, width * size, white, turn, {opacity}))
    .join('');

const ground = () => gradient([[0, '#F0508E'], [1, main]], [0, 0, 1, 1]);

/** What the phones' home screens, the launch screen and browsers show, by file and pixel size. */
export const launcher = {
  icon: (() => {
    const {definition, fill} = ground();
    return picture(1024, 1024, definition + box(0, 0, 1024, 1024, 0, fill) + at(512, 512, whiteHearts(7.6)));
  })(),
  // Android cuts its own shape out of the middle two thirds and puts the colour behind it, or paints the shape
  // after the wallpaper.
  'adaptive-icon': picture(1024, 1024, at(512, 512, whiteHearts(5.9))),
  // The status bar paints it, so it is one flat shape.
  'notification-icon': picture(96, 96, `<mask id="hole"><rect width="96" height="96" fill="#fff"/>${heart(49, 51, 56, '#000000', -10)}</mask><g mask="url(#hole)">${circle(48, 48, 42, white)}</g>`),
  splash: picture(512, 512, at(256, 256, mark(), {scale: 4})),
};

export const favicon = picture(96, 96, circle(48, 48, 48, main) + heart(49, 51, 60, white, -10));

