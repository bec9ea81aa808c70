import {emoji} from '../emoji.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, glow, gold, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mint, path, perfume, picture, sky, white} from '../paint.mjs';
import {arm, cast, person, standing} from '../people.mjs';
import {face, photoPhone, print, selfieArm} from '../scenes.mjs';
import {badge, bubble, envelope, ground, groundWith, heart, hearts, padlock, plane, shield, spark, sparks, words} from '../things.mjs';

/** A hill that a picture at the screen's lower edge grows from. */
const hill = (width, height, top, color) =>
  path(`M0 ${top + 26}C${width * 0.22} ${top - 14} ${width * 0.42} ${top + 6} ${width * 0.6} ${top + 14}C${width * 0.8} ${top + 24} ${width * 0.92} ${top - 6} ${width} ${top}V${height}H0Z`, color);

const emailSignUp = isCalm =>
  picture(
    325,
    270,
    groundWith(168, 142, 290, isCalm ? '#DCEBFF' : perfume, at(196, 138, person({...cast.zoe, ...(isCalm ? {color: sky} : {top: 'tee', color: ink})}), {scale: 1.06})) +
      envelope(74, 186, 108, {turn: -8, color: isCalm ? '#BFDDFB' : lilac, letter: at(0, -22, box(-38, -26, 76, 50, 6, white) + (isCalm ? words(-26, -12, [52, 36], '#BFDDFB', 6, 13) : heart(0, -2, 26, main, -8)))}) +
      plane(278, 58, 68, white, -4) + line('M238 84C222 98 210 92 214 80', isCalm ? sky : main, 2.6, {'stroke-dasharray': '1 8'}) + sparks([[52, 74, 28], [298, 206, 20, main], [120, 30, 16, lavender]]),
  );

const addPhoto = isCalm => {
  const looks = isCalm ? {top: 'tee', color: white, mouth: 'smile'} : {};
  return picture(
    375,
    489,
    ground(187, 226, 366, isCalm ? '#DCEBFF' : lilacLight, {squeeze: 1.1}) +
      print({...cast.ivy, ...looks}, 76, 164, 104, 138, isCalm ? mint : jonquil, {turn: -10}) +
      print(cast.raj, 304, 146, 104, 138, isCalm ? '#BFDDFB' : lilac, {turn: 9}) +
      groundWith(187, 226, 366, 'none', at(188, 246, person({...cast.nia, ...looks, eye: 'happy'}) + selfieArm({...cast.nia, ...looks}), {scale: 1.2}), {squeeze: 1.1}) +
      badge(126, 234, 40, isCalm ? sky : main, 'plus') + badge(256, 80, 40, isCalm ? sky : main, 'plus') +
      hearts([[190, 76, 34, isCalm ? sky : main, -10]]) + sparks([[142, 96, 26], [346, 258, 22, isCalm ? sky : main], [38, 296, 18, white]]),
  );
};

const pair = (height, first, second, more = '') =>
  at(0, 0, at(86, height * 0.17, standing(first), {scale: height / 500}) + at(172, height * 0.17, standing(second), {scale: height / 500}) + more);

/** Faces round a heart, tied to it by dotted lines. */
const circleOf = (people, colors, x, y, reach, size, middle) => {
  const places = people.map((_, i) => {
    const turn = (i / people.length) * Math.PI * 2 - Math.PI / 2 - (people.length === 2 ? Math.PI / 2 : 0);
    return [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach];
  });
  return (
    places.map(([px, py]) => line(`M${x} ${y}L${px.toFixed(1)} ${py.toFixed(1)}`, main, 3, {'stroke-dasharray': '1 8'})).join('') +
    middle +
    places.map(([px, py], i) => face(people[i], +px.toFixed(1), +py.toFixed(1), size, colors[i])).join('')
  );
};

const preference = drawing => picture(198, 273, ground(99, 138, 194, perfume, {squeeze: 1.3}) + drawing);

const experience = (people, isCalm) => {
  const [accent, near, far] = isCalm ? [sky, '#EAF4FF', '#BFDDFB'] : [main, lilacLight, perfume];
  return picture(
    375,
    477,
    hill(375, 477, 214, near) + ground(262, 206, 250, far) + at(262, 200, person(people[0]), {scale: 1.3}) + at(112, 232, person(people[1]), {scale: 1.12}) + path('M-10 344C90 312 290 312 385 344V480H-10Z', accent) + hearts(isCalm ? [] : [[150, 126, 40, main, -14], [352, 94, 28, lavender, 14]]) + (isCalm ? at(120, 100, bubble(74, 44, white, words(14, 14, [46, 30], '#BFDDFB', 6, 11))) : '') + sparks([[190, 76, 30], [350, 176, 22, accent], [36, 158, 22]]),
  );
};

/** A whole screen behind text: people along its lower part. */
const tall = (height, colors, drawing) => {
  const day = gradient([[0, white], [0.34, white], [0.66, colors[0]], [1, colors[1]]]);
  return picture(375, height, day.definition + box(0, 0, 375, height, 0, day.fill) + drawing);
};

export const steps = {
  'onboarding/name': picture(
    327,
    250,
    groundWith(163, 132, 318, perfume, at(120, 126, person({...cast.ivy, eye: 'happy'}) + arm([[-50, 96], [-96, 78], [-86, 6]], cast.ivy, 24), {scale: 0.98}), {squeeze: 0.86}) + at(196, 44, bubble(96, 54, main, word('Hi!', 48, 37, 28, white))) + at(206, 136, box(0, 0, 92, 62, 12, white) + box(0, 0, 92, 20, 10, ink) + word('HELLO', 46, 14.5, 10.5, white, {spacing: 1}) + line('M16 44C24 30 30 54 38 42C44 32 50 52 58 42C64 36 70 46 76 40', main, 4), {turn: 6}) + sparks([[40, 46, 26], [300, 120, 18, main]]),
  ),
  'onboarding/email-sign-up-new': emailSignUp(false),
  'white-listing/email-sign-up-white-listing': emailSignUp(true),
  'onboarding/add-photo': addPhoto(false),
  'white-listing/add-photo-white-listing': addPhoto(true),
  'onboarding/desired-relationship': picture(
    327,
    250,
    ground(163, 126, 318, perfume, {squeeze: 0.86}) + [['rose', 70, 84, -10], ['clinking-glasses', 164, 62, 0], ['fire', 258, 84, 10], ['hot-beverage', 92, 176, -8], ['ring', 238, 178, 8]].map(([name, x, y, turn]) => circle(x, y, 40, white) + emoji(name, x, y, 50, {turn})).join('') + heart(164, 152, 76, main, -8) + word('?', 164, 170, 44, white) + sparks([[32, 138, 22], [298, 140, 20, main]]),
  ),
  'onboarding/partner': picture(
    295,
    290,
    ground(147, 160, 284, perfume) + at(20, 20, pair(262, {...cast.ivy, legs: ink, skirt: ink, shoes: main}, {...cast.leo, legs: '#3C3C43', color: white, shoes: main})) + at(210, 26, bubble(66, 52, main, word('?', 33, 38, 34, white))) + heart(151, 40, 30, main, -8) + sparks([[38, 60, 26], [266, 196, 20, main]]),
  ),
  'onboarding/partner-single': picture(
    136,
    280,
    ground(68, 160, 134, perfume, {squeeze: 1.7}) + at(66, 52, standing({...cast.ash, legs: ink, shoes: main, right: [[40, 76], [88, 66], [74, 6]]}), {scale: 0.54}) + spark(22, 60, 22, gold) + heart(112, 30, 20, main, 12),
  ),
  'onboarding/partner-have': picture(
    258,
    272,
    ground(129, 150, 252, perfume) + at(0, 8, pair(262, {...cast.mia, skirt: ink, shoes: main, right: [[40, 76], [70, 120], [86, 170]]}, {...cast.kai, shoes: white, left: [[-40, 76], [-66, 124], [-80, 170]]})) + hearts([[129, 34, 40, main, -6], [226, 66, 24, lavender, 14], [30, 74, 22, lavender, -14]]) + sparks([[226, 190, 20], [28, 176, 16, main]]),
  ),
  'onboarding/relationship-preference': preference(circleOf([cast.eva, cast.kai, cast.ash], [jonquil, lilac, mint], 99, 144, 70, 62, heart(99, 146, 54, main, 0) + word('?', 99, 158, 30, white)) + sparks([[24, 60, 22], [176, 66, 16, main]])),
  'onboarding/relationship-preference-mono': preference(at(0, 0, face(cast.mia, 58, 130, 86, jonquil) + face(cast.leo, 140, 130, 86, lilacLight) + heart(99, 186, 50, main)) + sparks([[28, 66, 22], [170, 70, 16, main]])),
  'onboarding/relationship-preference-poly': preference(circleOf([cast.nia, cast.max, cast.ivy, cast.sam, cast.zoe], [jonquil, lilac, lilacLight, mint, '#F7B3CF'], 99, 144, 68, 52, heart(99, 146, 52, main)) + sparks([[22, 48, 20], [178, 50, 16, main]])),
  'onboarding/relationship-preference-ambi': preference(face(cast.ada, 99, 92, 76, jonquil) + line('M99 136V154M99 154C60 158 52 170 50 184M99 154C138 158 146 170 148 184', main, 3.4, {'stroke-dasharray': '1 8'}) + circle(50, 206, 25, white) + hearts([[50, 207, 28]]) + circle(148, 206, 25, white) + hearts([[139, 202, 18], [157, 202, 18, lavender], [148, 216, 18]]) + sparks([[26, 66, 22], [172, 70, 16, main]])),
  'onboarding/app-experience-man-new': experience([cast.mia, cast.leo], false),
  'white-listing/app-experience-man-white-listing': experience([{...cast.ivy, color: white}, {...cast.max, top: 'tee', color: ink}], true),
  'onboarding/app-experience-man-last-new': picture(
    375,
    470,
    ground(187, 240, 366, perfume, {squeeze: 1.1}) + [[cast.mia, 80, 120, 92, jonquil], [cast.sam, 296, 112, 96, lilac], [cast.ash, 62, 286, 88, mint], [cast.nia, 314, 282, 94, jonquil], [cast.raj, 188, 378, 96, lilacLight]].map(([who, x, y, size, color]) => face(who, x, y, size, color)).join('') + heart(188, 214, 150, main, -8) + heart(188, 212, 90, '#F08CB4', -2) + heart(188, 212, 44, white, 4) + sparks([[188, 66, 34], [110, 372, 22, main], [268, 392, 18, white]]),
  ),
  'onboarding/app-experience-man-last-white-listing': picture(
    375,
    470,
    ground(187, 240, 366, '#DCEBFF', {squeeze: 1.1}) + [[{...cast.mia, top: 'tee', color: white}, 80, 120, 92, jonquil], [cast.sam, 296, 112, 96, '#BFDDFB'], [cast.ash, 62, 286, 88, mint], [{...cast.nia, top: 'tee', color: white}, 314, 282, 94, jonquil], [cast.raj, 188, 378, 96, '#BFDDFB']].map(([who, x, y, size, color]) => face(who, x, y, size, color)).join('') + shield(188, 216, 150, sky, line('M-19 -2L-5 13L21 -16', white, 10)) + sparks([[188, 66, 34], [110, 372, 22, sky], [268, 392, 18, white]]),
  ),
  'onboarding/app-experience-woman-first': picture(
    327,
    335,
    groundWith(170, 184, 306, perfume, at(188, 178, person({...cast.eva, eye: 'happy', mouth: 'smile'}), {scale: 1.36})) + at(74, 236, padlock(), {scale: 0.92, turn: -8}) + sparks([[66, 110, 28], [300, 112, 22, main], [272, 278, 18, white]]) + hearts([[282, 60, 30, lavender, 12]]),
  ),
  'onboarding/app-experience-woman-second-new': secondStep(false),
  'white-listing/app-experience-woman-second-white-listing': secondStep(true),
  // The button lies between 540 and 720, by the phone's height.
  'onboarding/agree-and-continue': tall(
    781,
    [lilacLight, perfume],
    glow(187, 380, 220, white, 0.9) +
      hill(375, 781, 426, lavender) +
      at(76, 408, person({...cast.zoe, eye: 'wink', top: 'tee', color: ink}), {scale: 1.08}) +
      at(302, 408, person({...cast.sam, color: white}), {scale: 1.08}) +
      at(189, 410, person({...cast.mia, mouth: 'grin'}), {scale: 1.24}) +
      path('M0 518C90 494 290 494 375 518V781H0Z', main) +
      hill(375, 781, 610, perfume) +
      hearts([[54, 292, 40, main, -14], [326, 288, 34, lavender, 14], [190, 292, 24, '#F08CB4', 6]]) +
      sparks([[122, 314, 26], [258, 312, 20, main], [356, 348, 18], [18, 354, 18]]),
  ),
  'onboarding/are-you-ready': tall(
    815,
    ['#F7D6E6', lavender],
    glow(187, 470, 240, white, 0.9) + [430, 320].map((size, i) => heart(187, 470, size, main, -16 + i * 8, {opacity: 0.1})).join('') + at(187, 500, person({...cast.veya, eye: 'wink', color: ink}), {scale: 2.3}) + path('M0 760C90 736 290 736 375 760V815H0Z', ink) + at(24, 338, bubble(108, 56, main, words(20, 17, [68, 44], white, 7, 14))) + sparks([[316, 330, 42, jonquil], [348, 404, 22, white], [52, 470, 28, white], [330, 560, 22, jonquil]]),
  ),
  // The button lies between 600 and 780, by the phone's height.
  'onboarding/let-mingling-begin': tall(
    815,
    [lilacLight, perfume],
    hill(375, 815, 552, lavender) +
      hill(375, 815, 674, perfume) +
      at(
        11,
        19,
        print(cast.ivy, 66, 380, 96, 128, jonquil, {turn: -9}) +
          print(cast.max, 310, 368, 96, 128, lilac, {turn: 9}) +
          print(cast.nia, 188, 347, 106, 142, '#F7B3CF', {turn: 1}) +
          print(cast.leo, 112, 520, 104, 138, mint, {turn: 6}) +
          print(cast.mia, 264, 515, 104, 138, perfume, {turn: -6}) +
          badge(164, 578, 38, main, 'check') +
          badge(336, 304, 36, main, 'plus') +
          hearts([[348, 468, 32, main, 12], [30, 478, 28, lavender, -14]]) +
          emoji('party-popper', 188, 450, 70) +
          sparks([[346, 556, 26], [36, 292, 24, main], [34, 566, 20, white]]),
        {scale: 0.94},
      ),
  ),
  'onboarding/girls-photos': picture(
    375,
    438,
    print(cast.zoe, 70, 108, 112, 150, lilac, {turn: -8}) + print(cast.ada, 306, 104, 112, 150, jonquil, {turn: 8}) + print(cast.mia, 188, 130, 128, 172, '#F7B3CF', {turn: 1}) + print(cast.ivy, 84, 300, 118, 158, perfume, {turn: 6}) + print(cast.eva, 294, 298, 118, 158, mint, {turn: -6}) + print(cast.nia, 190, 336, 124, 166, lavender, {turn: -1}) + hearts([[250, 214, 36, main, 10], [130, 210, 28, white, -12]]),
  ),
};

function secondStep(isCalm) {
  const accent = isCalm ? sky : main;
  return picture(
    375,
    362,
    ground(190, 190, 350, isCalm ? '#DCEBFF' : perfume) + at(196, 34, photoPhone({...cast.ivy, ...(isCalm ? {color: white} : {})}, 144, 300, isCalm ? '#BFDDFB' : lilacLight)) + at(66, 92, bubble(150, 60, white, words(22, 18, [104, 70], isCalm ? '#BFDDFB' : lilac, 7, 15), 'right')) + at(48, 178, bubble(128, 54, accent, words(22, 16, [82, 56], white, 7, 14))) + shield(238, 268, 96, accent, line('M-19 -2L-5 13L21 -16', white, 10)) + sparks([[52, 64, 28], [350, 94, 22, accent], [60, 286, 18, white]]),
  );
}
