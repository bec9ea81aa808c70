import {glyph, icon, lineWidth} from '../icons.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, gold, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mint, path, perfume, picture, shade, sky, white} from '../paint.mjs';
import {cast, person} from '../people.mjs';
import {face, print, selfieArm} from '../scenes.mjs';
import {badge, bolt, bubble, flame, ground, groundWith, heart, hearts, hourglass, shield, sparks, words} from '../things.mjs';

const tick = x => line(`M${x} 4.8L${x + 2.7} 7.6L${x + 7.4} 1.6`, '#9A9AA0', 1.5);

const sendButton = sign => picture(42, 42, circle(21, 21, 21, ink) + sign);

const square = (color, sign) => picture(24, 24, box(2.9, 2.9, 18.2, 18.2, 5.6, 'none', {stroke: color, 'stroke-width': lineWidth}) + sign);

/** A pair of playing cards, 34 by 27, that stands for the card game. */
export const cards = (back, front, edge = 'none') =>
  at(12, 14.5, box(-7, -9.5, 14, 19, 3.4, back, {stroke: edge, 'stroke-width': 1.4}), {turn: -14}) +
  at(21, 13.5, box(-7.5, -10, 15, 20, 3.6, front, {stroke: edge, 'stroke-width': 1.4}) + heart(0, 0.4, 9, white), {turn: 9});

const vote = (fill, width) =>
  picture(17, 17, path('M8.5 2L15 9H11.4V15H5.6V9H2Z', fill, {stroke: ink, 'stroke-width': width, 'stroke-linejoin': 'round'}));

const flashScene = (width, height, isDark) =>
  picture(
    width,
    height,
    (isDark ? '' : ground(width / 2, height / 2, width * 0.98, perfume)) +
      at(width / 2 - 70, height / 2 - 44, bubble(140, 82, isDark ? perfume : main, '')) +
      bolt(width / 2, height / 2 - 3, 92, jonquil, 6, isDark ? ink : shade(main, 0.3)) +
      heart(width / 2 + 70, height / 2 - 46, 36, isDark ? main : white, 14) +
      sparks([[22, 34, 24, isDark ? jonquil : gold], [width - 22, height - 36, 20, isDark ? perfume : main], [40, height - 18, 14, isDark ? main : lavender]]),
  );

/** Somebody who covers their eyes, for what is too hot to show at once. */
const tooHot = (width, height, scale) =>
  picture(
    width,
    height,
    at(
      width / 2,
      height / 2,
      at(-46, 20, flame('#FF5A3C', gold), {scale: 0.5, turn: -14}) +
        at(46, 20, flame('#FF5A3C', gold), {scale: 0.5, turn: 14}) +
        at(0, 44, flame('#FF5A3C', '#FF8A4C'), {scale: 1}) +
        path('M-34 12C-22 -8 22 -8 34 12C22 32 -22 32 -34 12Z', white) +
        circle(0, 12, 11, ink) +
        circle(4, 8, 3.4, white) +
        line('M-32 38L32 -14', ink, 10) +
        line('M-32 38L32 -14', white, 5),
      {scale},
    ),
  );

const selfie = (who, width, height, color, more = '') =>
  picture(
    width,
    height,
    groundWith(width / 2, height * 0.53, width * 0.94, color, at(width * 0.46, height * 0.44, person(who) + selfieArm(who), {scale: height / 238}), {squeeze: (height * 1.1) / width}) + more,
  );

export const inputIcons = {
  chat_icon: picture(30, 30, circle(15, 15, 15, lilacLight) + at(6, 6, glyph('message-circle', ink, {width: 2.2}), {scale: 0.75})),
  'delivery-status-sent': picture(10, 9, tick(1.2)),
  'delivery-status-delivered': picture(14, 9, tick(0.9) + tick(5.3)),
  'deleted-message-icon': icon('trash-2', {size: 23, color: '#76767A'}),
  'play-icon-small': picture(12, 12, path('M3 1.6V10.4L10.4 6Z', white, {stroke: white, 'stroke-width': 1.4, 'stroke-linejoin': 'round'})),
  'media-tab-bar': picture(92, 37, box(0, 0, 92, 37, 18.5, perfume)),
  'gif-icon': square(ink, word('GIF', 12, 15, 8.2, ink)),
  'stickers-icon': icon('sticker'),
  'keyboard-icon': icon('keyboard'),
  upload_media_icon: icon('image-plus'),
  send_message_icon: sendButton(at(9.5, 9, glyph('arrow-up', white, {width: 2.3}))),
  send_message_edited_icon: sendButton(at(9, 9, glyph('check', white, {width: 2.3}))),
  'send-icon': icon('send-horizontal'),
  'safe-mode-icon': picture(24, 24, at(0, 0, glyph('shield', ink, {fill: mint})) + line('M8.6 12L11.1 14.5L15.6 9.6', ink, lineWidth)),
  'upvote-downvote-arrow': vote('none', 1.4),
  'upvote-downvote-arrow-filled': vote(ink, 1.4),
  'flash-message-button': picture(48, 48, circle(24, 24, 24, ink) + bolt(24, 24, 30)),
  'card-game/card-game-icon': picture(28, 28, at(0, 3, cards(perfume, main), {scale: 0.84})),
  'card-game/card-game-icon-chat-input': picture(34, 27, cards(perfume, main)),
  'card-game/card-game-icon-inapp': picture(20, 20, at(0, 2.2, cards(perfume, main), {scale: 0.6})),
  'context-menu/edit-icon': icon('pencil'),
  'context-menu/copy-icon': icon('copy'),
  'context-menu/delete-icon': icon('trash-2'),
};

export const chatScenes = {
  'wait-for-answer-female': picture(
    217,
    227,
    groundWith(108, 118, 206, perfume, at(108, 124, person({...cast.mia, eye: 'down', tilt: -5}), {scale: 0.92})) + at(118, 14, bubble(88, 46, main, [24, 44, 64].map(x => circle(x, 23, 6, white)).join(''))) + hourglass(34, 62, 58, {turn: -10}) + sparks([[196, 168, 20], [20, 134, 14, main]]),
  ),
  'last-free-message': picture(
    217,
    227,
    ground(108, 116, 210, perfume) +
      face(cast.nia, 54, 62, 70, jonquil) +
      at(74, 76, bubble(124, 58, main, words(20, 18, [84, 56], white, 7, 14))) +
      face(cast.leo, 166, 178, 66, lilacLight) +
      at(40, 150, box(0, 0, 86, 42, 20, white, {opacity: 0.7}) + [24, 43, 62].map(x => circle(x, 21, 5, lilac)).join('')) +
      badge(198, 72, 38, ink, 'check') + sparks([[140, 30, 24], [22, 140, 16, main]]),
  ),
  'flash-message': flashScene(205, 166, false),
  'flash-message-modal-image': flashScene(200, 166, true),
  'safe-mode-enabled-icon': picture(
    180,
    170,
    ground(90, 88, 174, '#DDF8E0') + shield(90, 86, 118, main, line('M-19 -2L-5 13L21 -16', white, 10)) + sparks([[26, 44, 24], [156, 120, 18, main], [150, 32, 14, lavender]]),
  ),
  'show-face': selfie({...cast.eva, eye: 'happy', mouth: 'grin'}, 230, 210, perfume, line('M52 46V32A10 10 0 0 1 62 22H76M136 22H150A10 10 0 0 1 160 32V46M52 112V126A10 10 0 0 0 62 136H76M160 112V126A10 10 0 0 1 150 136H136', ink, 4) + sparks([[24, 80, 24], [208, 168, 18, main]])),
  'selfie-description': selfie({...cast.mia, mouth: 'grin'}, 147, 113, lilacLight, heart(24, 30, 22, main, -12) + sparks([[130, 88, 14]])),
  'white-listing/selfie-description-white-listing': selfie({...cast.mia, top: 'tee', color: sky, eye: 'happy'}, 147, 113, '#DCEBFF', sparks([[24, 30, 18], [130, 88, 14, main]])),
  'selfie-verified': picture(
    220,
    210,
    ground(110, 108, 212, white) + print({...cast.zoe, top: 'tee', color: main, eye: 'happy', mouth: 'grin'}, 108, 106, 116, 144, perfume, {turn: -5}) + badge(170, 166, 56, main) + hearts([[44, 50, 28, main, -14]]) + sparks([[184, 40, 28], [28, 150, 18, lavender]]),
  ),
  'spicy-icon': tooHot(144, 112, 1.02),
  'spicy-icon-2': tooHot(112, 74, 0.68),
  'spicy-overlay-arrow': picture(44, 90, line('M8 4C34 20 38 50 30 84M30 84L18 72M30 84L40 70', white, 2.6)),
  'spicy-overlay-arrow-2': picture(93, 66, line('M6 8C14 42 44 56 84 46M84 46L70 36M84 46L74 60', white, 2.6)),
  'orvel-chat-avatar-new': picture(
    96,
    96,
    (() => {
      const ground = gradient([[0, '#F0508E'], [1, main]]);
      return ground.definition + circle(48, 48, 48, ground.fill) + at(48, 48, [[92, 0.2], [69, 0.45], [46, 0.75], [24, 1]].map(([size, opacity], i) => heart(i, 3, size * 0.86, white, -26 + i * 10, {opacity})).join(''));
    })(),
  ),
};

const stamp = (width, height, color, sign, text, turn) =>
  picture(
    width,
    height,
    at(width / 2, height / 2, `<g transform="rotate(${turn})">${circle(0, 0, 33, color, {stroke: white, 'stroke-width': 4})}${circle(0, 0, 26, 'none', {stroke: white, 'stroke-width': 1.6, 'stroke-dasharray': '2 4'})}${sign}${box(-36, 20, 72, 19, 9.5, ink)}${word(text, 0, 33.6, 11, white)}</g>`, {scale: Math.min(width, height) / 84}),
  );

export const channelMarks = {
  'orvel-chat/spicy-photo-1': stamp(93, 95, '#FF5A3C', at(0, 14, flame(gold, white), {scale: 0.38}), 'SPICY', -8),
  'orvel-chat/spicy-photo-2': picture(34, 39, at(17, 37, flame(), {scale: 0.35, turn: -8})),
  'orvel-chat/approved-photo': stamp(97, 114, '#00C376', line('M-13 -4L-4 6L14 -14', white, 7), 'APPROVED', -8),
  'orvel-chat/rejected-photo': stamp(81, 75, '#FF3B30', line('M-11 -15L11 7M11 -15L-11 7', white, 7), 'REJECTED', 8),
};
