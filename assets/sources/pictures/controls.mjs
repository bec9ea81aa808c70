import {cut, glyph, icon, lineWidth} from '../icons.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, gradient, grey, ink, jonquil, line, main, mix, path, picture, white} from '../paint.mjs';
import {crown, spark} from '../things.mjs';

const quiet = '#76767A';
const alarm = '#FF3B30';
/** Of bubbles and fields. */
const paleEdge = '#E6E6EB';
const on24 = drawing => picture(24, 24, drawing);
const tick = color => line('M7.5 12.3L10.7 15.5L16.8 9.2', color, 2);

const square = (fill, edge) =>
  box(3, 3, 18, 18, 5.5, fill, {stroke: edge, 'stroke-width': lineWidth});

/**
 * A turning arc that fades towards its tail, in pieces because the format has no such gradient. They
 * are opaque greys of a mask: translucent pieces would show where they meet.
 */
const spinner = (size, width) => {
  const pieces = 120;
  const r = size / 2 - width / 2 - 1;
  const point = turn =>
    `${(size / 2 + r * Math.sin(turn)).toFixed(2)} ${(size / 2 - r * Math.cos(turn)).toFixed(2)}`;
  const step = (Math.PI * 1.7) / pieces;
  const arc = Array.from({length: pieces}, (_, i) =>
    line(`M${point(i * step)}A${r} ${r} 0 0 1 ${point((i + 1) * step)}`, mix('#000000', white, (i + 1) / pieces), width),
  );
  return picture(size, size, `<mask id="arc">${arc.join('')}</mask>` + box(0, 0, size, size, 0, ink, {mask: 'url(#arc)'}));
};

const sealPath =
  'M12 1.6L14.9 3.7L18.5 3.7L19.6 7.1L22.5 9.2L21.4 12.6L22.5 16L19.6 18.1L18.5 21.5L14.9 21.5L12 23.6L9.1 21.5L5.5 21.5L4.4 18.1L1.5 16L2.6 12.6L1.5 9.2L4.4 7.1L5.5 3.7L9.1 3.7Z';

const tabSize = 40;
/** Tab icons are shapes of one colour: the bar paints them black or white. */
const tab = drawing => picture(tabSize, tabSize, at(7, 7, drawing, {scale: 26 / 24}));
const solid = shapes =>
  `<g fill="${ink}" stroke="${ink}" stroke-width="${lineWidth}" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`;
const heartSmall = 'M17.5 21.6C16.6 21 13 18.7 13 16C13 14.4 14.2 13.5 15.4 13.5C16.3 13.5 17.1 14 17.5 14.8C17.9 14 18.7 13.5 19.6 13.5C20.8 13.5 22 14.4 22 16C22 18.7 18.4 21 17.5 21.6Z';
const friend = '<circle cx="10" cy="7.5" r="4.6"/><path d="M10 15.2a7.6 7.6 0 0 0-7.6 6.3"/>';

const profileTab = (back, front) =>
  picture(
    tabSize,
    tabSize,
    circle(20, 20, 14, back) +
      `<clipPath id="face"><circle cx="20" cy="20" r="14"/></clipPath><g clip-path="url(#face)">${circle(20, 17, 5, front)}${path('M10 34C10 27 14 24 20 24C26 24 30 27 30 34Z', front)}</g>`,
  );

const highlight = (from, to) => {
  const {fill, definition} = gradient([[0, from], [1, to]], [0, 0, 1, 1]);
  return picture(160, 40, definition + box(0.5, 0.5, 159, 39, 19.5, fill, {stroke: white, 'stroke-opacity': 0.7}));
};

export default {
  back_icon: icon('chevron-left'),
  header_back_icon: icon('chevron-left'),
  close_icon: icon('x'),
  close_icon_black: icon('x'),
  close_icon_black_small: icon('x', {inset: 4}),
  report_icon: on24(circle(5, 12, 1.9, ink) + circle(12, 12, 1.9, ink) + circle(19, 12, 1.9, ink)),
  support_icon: icon('headset', {size: 32}),
  'share-icon-new': icon('share'),
  edit_icon: icon('pencil'),
  copy: icon('copy'),
  plus_icon: icon('plus'),
  'plus-icon-round': picture(48, 48, circle(24, 24, 24, '#F2DAF5') + at(12, 12, glyph('plus'))),
  remove_icon: on24(circle(12, 12, 11, ink) + line('M8.5 8.5L15.5 15.5M15.5 8.5L8.5 15.5', white, 2)),
  check_icon: on24(square(white, grey)),
  check_icon_black: on24(square('none', ink)),
  check_icon_active: on24(square(ink, ink) + tick(white)),
  checkbox: icon('check'),
  'radio-on': on24(circle(12, 12, 9.1, 'none', {stroke: ink, 'stroke-width': lineWidth}) + circle(12, 12, 5, ink)),
  'radio-off': on24(circle(12, 12, 9.1, 'none', {stroke: grey, 'stroke-width': lineWidth})),
  info_icon: on24(circle(12, 12, 10, ink) + circle(12, 7.6, 1.3, white) + line('M12 11.4V16.6', white, 2)),
  'info-icon-2': icon('info'),
  warning_icon: on24(circle(12, 12, 10, alarm) + line('M12 7V12.6', white, 2.2) + circle(12, 16.6, 1.35, white)),
  'lock-icon': picture(
    32,
    32,
    box(6, 14, 20, 14, 4.5, white) + line('M10.5 14V10.2C10.5 6.6 13 4.6 16 4.6C19 4.6 21.5 6.6 21.5 10.2V14', white, 2.8) + circle(16, 21, 2.2, ink),
  ),
  eye_opened_icon: icon('eye', {color: quiet}),
  eye_closed_icon: icon('eye-off', {color: quiet}),
  'eye-icon': icon('eye'),
  'infinity-icon': icon('infinity'),
  filter_icon: icon('sliders-horizontal', {size: 28, inset: 2}),
  'magnify-icon': icon('search'),
  magnifier: icon('search', {color: quiet}),
  'verified-icon': on24(
    path(sealPath, main, {stroke: main, 'stroke-width': 1.6, 'stroke-linejoin': 'round', transform: 'translate(1.1 .35) scale(.91)'}) +
      line('M8 12L10.9 14.9L16.2 9.3', white, 2.2),
  ),
  'premium-filter-crown': picture(22, 18, at(9.4, 15.8, crown(), {scale: 0.178, turn: 10})),
  private_icon: icon('lock-keyhole'),
  'free-icon': picture(44, 22, box(0, 0, 44, 22, 11, jonquil) + word('FREE', 22, 15.2, 12, ink)),
  arrow: icon('arrow-right', {size: 18}),
  'arrow-2': icon('arrow-right', {size: 12}),
  'arrow-3': icon('arrow-right', {size: 14}),
  'arrow-4': picture(13, 8, line('M1.7 1.6L6.5 6.3L11.3 1.6', ink, 1.8)),
  'arrow-bottom': icon('chevron-down'),
  'message-card-arrow': picture(17, 21, path('M1 21C3 14 5 7 2 1C9 4 14 12 16 21Z', white) + line('M2.5 15.5C3.7 10.4 4.2 5.4 2 1C7.5 3.4 11.8 8.9 14.4 15.5', paleEdge, 1)),
  star_1: picture(44, 44, spark(22, 22, 42, main)),
  star_2: picture(36, 36, spark(18, 18, 34, jonquil, 8) ),
  loading_spinner: spinner(24, 2.6),
  loading_spinner_large: spinner(56, 4.6),

  tab_bar_feed: tab(
    cut(solid('<rect x="4" y="7.5" width="16" height="14" rx="3.6"/>') + line('M6.5 4.2H17.5', ink, lineWidth) + line('M9 1.2H15', ink, lineWidth),
      path('M12 18.8C11 18.1 7.9 16.2 7.9 13.6C7.9 12 9 11.1 10.1 11.1C11 11.1 11.7 11.6 12 12.3C12.3 11.6 13 11.1 13.9 11.1C15 11.1 16.1 12 16.1 13.6C16.1 16.2 13 18.1 12 18.8Z', '#000')),
  ),
  tab_bar_feed_inactive: tab(
    `<g fill="none" stroke="${ink}" stroke-width="${lineWidth}" stroke-linecap="round" stroke-linejoin="round"><rect x="4" y="7.5" width="16" height="14" rx="3.6"/><path d="M6.5 4.2H17.5M9 1.2H15"/><path d="M12 18.2C11 17.5 8.4 15.9 8.4 13.8C8.4 12.5 9.3 11.7 10.2 11.7C11 11.7 11.7 12.2 12 12.8C12.3 12.2 13 11.7 13.8 11.7C14.7 11.7 15.6 12.5 15.6 13.8C15.6 15.9 13 17.5 12 18.2Z"/></g>`,
  ),
  tab_bar_profile_visitors: tab(
    cut(solid('<path d="M2.1 12.3a1 1 0 0 1 0-.7 10.8 10.8 0 0 1 19.8 0 1 1 0 0 1 0 .7 10.8 10.8 0 0 1-19.8 0"/>'),
      circle(12, 12, 4.4, '#000') + circle(12, 12, 2.1, '#fff')),
  ),
  tab_bar_profile_visitors_inactive: tab(glyph('eye')),
  tab_bar_likes_users: tab(cut(solid('<circle cx="10" cy="7.5" r="4.6"/><path d="M2.4 21.5a7.6 7.6 0 0 1 15.2 0Z"/>'), path(heartSmall, '#000', {stroke: '#000', 'stroke-width': 4.4, 'stroke-linejoin': 'round'})) + solid(`<path d="${heartSmall}"/>`)),
  tab_bar_likes_inactive_users: tab(
    `<g fill="none" stroke="${ink}" stroke-width="${lineWidth}" stroke-linecap="round" stroke-linejoin="round">${friend}<path d="${heartSmall}"/></g>`,
  ),
  tab_bar_chat: tab(cut(solid('<path d="M2.992 16.342a2 2 0 0 1 .094 1.167l-1.065 3.29a1 1 0 0 0 1.236 1.168l3.413-.998a2 2 0 0 1 1.099.092 10 10 0 1 0-4.777-4.719"/>'),
    circle(8, 12, 1.35, '#000') + circle(12, 12, 1.35, '#000') + circle(16, 12, 1.35, '#000'))),
  tab_bar_chat_inactive: tab(glyph('message-circle')),
  tab_bar_profile: profileTab(main, white),
  tab_bar_profile_inactive: profileTab('#E1AEE5', white),
  'tab-background': highlight('#F2DAF5', '#D9BBF9'),
  'tab-background-2': highlight('#D9BBF9', '#F2DAF5'),
};
