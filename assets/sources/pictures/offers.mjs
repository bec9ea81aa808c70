import {glyph, icon} from '../icons.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, clip, glow, gold, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mint, mist, path, perfume, picture, scatter, shade, sky, tint, white} from '../paint.mjs';
import {cast, person} from '../people.mjs';
import {face, photoPhone, print} from '../scenes.mjs';
import {badge, coin, confetti, crown, flame, gift, ground, heart, hearts, sparks, words} from '../things.mjs';

const rocket = (x, y, size, turn = 0) =>
  at(
    x,
    y,
    at(0, 34, flame('#FF5A3C', gold), {scale: 0.46, turn: 180}) + path('M-30 20L-18 -6V36L-34 46ZM30 20L18 -6V36L34 46Z', shade(main, 0.16)) + path('M0 -62C18 -44 22 -22 20 8L14 42H-14L-20 8C-22 -22 -18 -44 0 -62Z', white) + path('M0 -62C10 -52 15 -42 18 -30H-18C-15 -42 -10 -52 0 -62Z', main) + circle(0, -8, 10, lavender, {stroke: ink, 'stroke-width': 3}),
    {scale: size / 130, turn},
  );

/** A profile that rises above the others, 343 by 224. */
const boost = (who, others, isCalm) => {
  const [accent, back] = isCalm ? [sky, '#EAF4FF'] : [main, lilacLight];
  return picture(
    343,
    224,
    ground(172, 120, 322, back, {squeeze: 0.72}) +
      print(others[0], 76, 146, 74, 98, isCalm ? mint : lilac, {turn: -9}) +
      print(others[1], 268, 146, 74, 98, isCalm ? '#BFDDFB' : jonquil, {turn: 9}) +
      print(who, 172, 124, 106, 140, isCalm ? '#BFDDFB' : perfume) +
      (isCalm ? badge(172, 198, 38, accent) : at(172, 58, crown(), {scale: 0.6})) +
      rocket(286, 56, 92, 24) +
      line('M252 100C246 108 238 112 230 114', accent, 3, {'stroke-dasharray': '1 8'}) +
      (isCalm ? '' : hearts([[66, 62, 34, main, -14], [102, 40, 20, white, 10]])) +
      sparks([[30, 92, 26], [318, 190, 18, accent], [44, 208, 14, lavender]]),
  );
};

const boostAfterPremium = (who, isCalm) => {
  const accent = isCalm ? sky : main;
  return picture(
    343,
    224,
    ground(172, 116, 318, isCalm ? '#EAF4FF' : lilacLight, {squeeze: 0.74}) +
      [150, 112].map((size, i) => circle(172, 116, size / 2 + 22, accent, {opacity: 0.14 + i * 0.12})).join('') +
      face(who, 172, 116, 124, isCalm ? mint : jonquil) +
      rocket(258, 66, 84, 28) +
      at(172, 63, crown(), {scale: 0.6}) +
      [[74, 70, 40], [62, 152, 32], [276, 160, 38]].map(([x, y, size]) => badge(x, y, size, accent, 'plus')).join('') +
      sparks([[116, 34, 22], [306, 112, 16, accent], [34, 112, 18]]),
  );
};

const smallBanner = (who, other, isCalm) =>
  picture(
    149,
    95,
    circle(104, 52, 60, isCalm ? '#BFDDFB' : perfume) + clip('<rect width="149" height="95"/>', at(100, 52, person(who), {scale: 0.56})) + (isCalm ? badge(44, 40, 26, sky, 'plus') : heart(42, 38, 30, main, -14)) + sparks([[28, 70, 14], [140, 14, 14, isCalm ? sky : main]]) + (other ?? ''),
  );

const visitorsBanner = who =>
  picture(149, 95, circle(104, 52, 60, perfume) + at(78, 6, photoPhone(who, 56, 102, jonquil), {turn: 6}) + at(44, 44, path('M-20 0C-13 -12 13 -12 20 0C13 12 -13 12 -20 0Z', white, {stroke: ink, 'stroke-width': 2.4, 'stroke-linejoin': 'round'}) + circle(0, 0, 7, main)) + sparks([[24, 74, 14], [66, 16, 12, main]]));

const moderation = isCalm =>
  picture(
    112,
    86,
    circle(68, 40, 46, isCalm ? '#DCEBFF' : perfume) + at(48, 8, box(0, 0, 48, 62, 9, white) + circle(24, 22, 10, isCalm ? '#BFDDFB' : lilac) + words(10, 39, [28, 20], isCalm ? '#BFDDFB' : lilac, 5, 9), {turn: 6}) + at(46, 54, circle(0, 0, 15, white, {'fill-opacity': 0.5, stroke: isCalm ? sky : main, 'stroke-width': 5}) + line('M11 11L22 22', isCalm ? sky : main, 6)) + sparks([[18, 28, 14]]),
  );

/** The arrow of a premium banner: the banner's border goes round it, its foot stays open. */
const bannerArrow = inside =>
  picture(21, 33, path('M1 33C7 27 9 18 5 3C14 10 20 22 20 33Z', inside) + line('M1 32C7 26 9 17 5 3C14 10 20 22 20 32', perfume, 2));

const night = (width, height, from, to, drawing) => {
  const dark = gradient([[0, from], [1, to]]);
  return picture(width, height, dark.definition + box(0, 0, width, height, 0, dark.fill) + drawing);
};

/** A pass of the best sort, about 0,0 and 230 wide. */
const pass = () => {
  const shine = gradient([[0, '#F0508E'], [1, main]], [0, 0, 1, 1]);
  return (
    shine.definition +
    path('M-101 -66H101A14 14 0 0 1 115 -52V-16A16 16 0 0 0 115 16V52A14 14 0 0 1 101 66H-101A14 14 0 0 1 -115 52V16A16 16 0 0 0 -115 -16V-52A14 14 0 0 1 -101 -66Z', shine.fill) +
    line('M52 -50V50', white, 3, {'stroke-dasharray': '1 9', opacity: 0.8}) +
    word('VIP', -34, 20, 58, white) +
    word('7 DAYS', -34, 44, 15, jonquil, {spacing: 2}) +
    at(83, 14, crown(gold, white), {scale: 0.42})
  );
};

export const offers = {
  'out-of-likes-image': picture(
    129,
    173,
    ground(64, 88, 126, perfume, {squeeze: 1.3}) + at(64, 92, box(-40, -58, 80, 116, 18, white) + box(-22, -66, 44, 12, 6, ink) + box(-32, -50, 64, 100, 12, lilacLight) + box(-32, 28, 64, 22, 8, '#FF3B30')) + heart(64, 78, 42, main, -8) + sparks([[22, 34, 18], [112, 140, 16, main]]),
  ),
  'likes-renew-image': picture(
    228,
    215,
    ground(114, 108, 222, perfume) + circle(114, 110, 68, white) + line('M60 92A58 58 0 0 1 164 80M168 128A58 58 0 0 1 64 140', main, 9) + path('M172 58L170 92L142 78Z', main, {stroke: main, 'stroke-width': 4, 'stroke-linejoin': 'round'}) + path('M56 162L58 128L86 142Z', main, {stroke: main, 'stroke-width': 4, 'stroke-linejoin': 'round'}) + heart(114, 112, 60, main, -8) + sparks([[34, 52, 26], [196, 168, 20, main]]),
  ),
  'rewind-icon': picture(27, 27, at(1.5, 1.5, glyph('undo-2'))),
  'boost-profile-fem': boost(cast.mia, [cast.kai, cast.ivy], false),
  'boost-profile-mal': boost(cast.leo, [cast.zoe, cast.sam], false),
  'boost-profile-after-premium-fem': boostAfterPremium(cast.nia, false),
  'boost-profile-after-premium-mal': boostAfterPremium(cast.kai, false),
  'white-listing/boost-profile-fem-white-listing': boost({...cast.mia, top: 'roll', color: sky, mouth: 'smile'}, [cast.max, cast.ada], true),
  'white-listing/boost-profile-mal-white-listing': boost({...cast.leo, color: sky}, [cast.ada, cast.max], true),
  'white-listing/boost-profile-after-premium-fem-white-listing': boostAfterPremium({...cast.nia, top: 'tee', color: white}, true),
  'white-listing/boost-profile-after-premium-mal-white-listing': boostAfterPremium({...cast.kai, color: white}, true),
  'banner-get-more-likes-small-fem-new': smallBanner(cast.eva),
  'banner-get-more-likes-small-mal-new': smallBanner(cast.max),
  'white-listing/banner-get-more-likes-small-mal-white-listing': smallBanner({...cast.max, color: white}, undefined, true),
  'banner-attract-visitors-fem': visitorsBanner(cast.mia),
  'banner-attract-visitors-mal': visitorsBanner(cast.leo),
  'banner-moderation-in-progress': moderation(false),
  'white-listing/banner-moderation-in-progress-white-listing': moderation(true),
  'arrow-white-inside': bannerArrow(white),
  'arrow-light-inside': bannerArrow('#F9EEFB'),
  'unlock-online': picture(
    343,
    264,
    box(0, 0, 343, 264, 0, perfume) + ground(172, 150, 330, lilacLight, {squeeze: 0.8}) + [[cast.zoe, 76, 92, 84], [cast.sam, 266, 82, 78], [cast.ada, 78, 196, 74], [cast.kai, 268, 190, 84], [cast.mia, 172, 140, 116]].map(([who, x, y, size], i) => face(who, x, y, size, [jonquil, lilac, '#F7B3CF', mint, perfume][i]) + circle(x + size * 0.35, y + size * 0.35, size * 0.11, '#00C376', {stroke: white, 'stroke-width': 4})).join('') + sparks([[172, 44, 26, white], [318, 140, 18, main], [28, 142, 16, main]]),
  ),
  'welcome-bonus-modal': picture(
    343,
    216,
    box(0, 0, 343, 216, 0, perfume) + glow(172, 112, 140, white, 0.9) + gift(172, 120, 132) + coin(70, 84, 54, -14) + coin(276, 76, 62, 12) + coin(96, 168, 44, 10) + coin(254, 164, 40, -10) + confetti(scatter(5), 30, 343, 200, [main, jonquil, lavender, white]),
  ),
  'free-premium-background': picture(
    375,
    812,
    (() => {
      const day = gradient([[0, white], [0.55, mist], [1, perfume]]);
      return day.definition + box(0, 0, 375, 812, 0, day.fill) + glow(187, 470, 220, white, 1) + at(187, 508, at(-187, -500, ground(187, 480, 350, perfume) + gift(187, 500, 210) + at(187, 360, crown(), {scale: 1.2, turn: -6}) + coin(60, 420, 58, -12) + coin(318, 400, 66, 14) + hearts([[70, 560, 54, main, -16], [310, 546, 40, lavender, 14]])), {scale: 0.88}) + at(0, 270, confetti(scatter(9), 30, 375, 430, [main, jonquil, lavender, gold]));
    })(),
  ),
  'free-premium-after-reg-background': night(
    375,
    812,
    '#2A0A2E',
    '#7A1658',
    glow(187, 300, 260, main, 0.75) + [520, 390, 270].map((size, i) => heart(187, 300, size, tint(main, 0.1 + i * 0.12), -24 + i * 10, {opacity: 0.16 + i * 0.1})).join('') + at(187, 330, crown(), {scale: 1.9, turn: -6}) + word('PREMIUM', 187, 396, 34, white, {spacing: 5}) + confetti(scatter(21), 50, 375, 560, [main, jonquil, perfume, white]),
  ),
  'free-premium-after-reg-background-2': picture(
    375,
    383,
    (() => {
      const fade = gradient([[0, '#2A0A2E', 0], [0.35, '#2A0A2E', 0.92], [1, '#2A0A2E', 1]]);
      return fade.definition + box(0, 0, 375, 383, 0, fade.fill);
    })(),
  ),
  'free-premium-before-delete-background': picture(
    375,
    520,
    (() => {
      const day = gradient([[0, white, 0], [0.3, lilacLight], [1, perfume]]);
      return day.definition + box(0, 0, 375, 520, 0, day.fill) + at(78, 170, person({...cast.zoe, eye: 'happy'}), {scale: 0.95}) + at(298, 170, person({...cast.kai}), {scale: 0.95}) + at(187, 176, person({...cast.nia}), {scale: 1.12}) + path('M0 300C90 270 280 270 375 300V520H0Z', white, {opacity: 0.96}) + confetti(scatter(3), 24, 375, 160, [main, gold, lavender]);
    })(),
  ),
  'vip-pass': picture(270, 190, at(135, 95, pass(), {turn: -8}) + sparks([[30, 40, 30], [244, 150, 24, lavender]])),
  'invite-friends/invite-icon': picture(24, 24, gift(12, 12.6, 24)),
};

export const buttons = {
  'action-buttons/transparent-button-background': picture(60, 60, (() => {
    const glass = gradient([[0, white, 0.34], [1, white, 0.08]], [0, 0, 1, 1]);
    return glass.definition + circle(30, 30, 29.5, glass.fill, {stroke: white, 'stroke-opacity': 0.4});
  })()),
  'action-buttons/perfume-button-background-new': picture(60, 60, (() => {
    const silk = gradient([[0, '#E9D6FC'], [1, '#C9A2F4']], [0, 0, 1, 1]);
    return silk.definition + circle(30, 30, 30, silk.fill);
  })()),
  'action-buttons/light-button-background': picture(60, 60, (() => {
    const milk = gradient([[0, white], [1, '#F2DAF5']], [0, 0, 1, 1]);
    return milk.definition + circle(30, 30, 30, milk.fill);
  })()),
  'action-buttons/add-user-icon': icon('user-round-plus', {size: 40, inset: 6}),
  'action-buttons/added-user-icon': icon('user-round-check', {size: 40, inset: 6, color: main}),
  'action-buttons/hide-user-icon': icon('user-round-x', {size: 40, inset: 6}),
  'action-buttons/chat-button-icon': icon('message-circle-more', {size: 40, inset: 6}),
  'action-buttons/popular-user-button-fire': picture(63, 82, at(31.5, 82, flame('#FF5A3C', gold), {scale: 0.81})),
};
