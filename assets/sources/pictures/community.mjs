import {emoji} from '../emoji.mjs';
import {at, box, circle, clip, gold, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mint, mist, path, perfume, picture, scatter, sky, white} from '../paint.mjs';
import {cast, person, portrait} from '../people.mjs';
import {face, photoPhone, print} from '../scenes.mjs';
import {badge, bubble, cloud, confetti, ground, groundWith, heart, hearts, hourglass, spark, sparks, words} from '../things.mjs';

const {veya} = cast;

/** Where Veya is shown, small sparks say that she is not a person. */
const magic = places => sparks(places.map(([x, y, size], i) => [x, y, size, [jonquil, white, main][i % 3]]));

const veyaCard = (width, height, look, ground, more) => {
  const light = gradient([[0, ground[0]], [1, ground[1]]], [0, 0, 1, 1]);
  return light.definition + clip(`<rect width="${width}" height="${height}" rx="15"/>`, box(0, 0, width, height, 0, light.fill) + more + at(width / 2, height * 0.47, person({...veya, ...look}), {scale: width / 130})) + magic([[width * 0.16, height * 0.12, width * 0.14], [width * 0.86, height * 0.26, width * 0.09]]);
};
const veyaPhoto = (width, height, ...card) => picture(width, height, veyaCard(width, height, ...card));

export const companions = {
  'veya-photo-1': veyaPhoto(127, 192, {eye: 'wink', tilt: -6, color: main}, [lilacLight, lavender], circle(100, 60, 40, white, {opacity: 0.3})),
  'veya-photo-2': veyaPhoto(167, 252, {}, ['#F7B3CF', main], circle(84, 110, 74, white, {opacity: 0.25})),
  // It hangs over the screen's right edge: the card keeps to the part that is seen.
  'veya-photo-3': picture(
    127,
    192,
    at(0, 50, veyaCard(86, 116, {eye: 'happy', mouth: 'grin', tilt: 6, top: 'jacket', color: ink}, [jonquil, perfume], circle(20, 44, 32, white, {opacity: 0.35}))) + heart(30, 34, 20, main, -30) + spark(104, 140, 20, gold),
  ),
  'ai-user-message-modal': picture(
    186,
    274,
    ground(93, 140, 184, perfume, {squeeze: 1.3}) + at(34, 18, photoPhone({...veya, eye: 'wink'}, 118, 236, '#F7B3CF', '')) + at(72, 184, bubble(102, 44, main, words(16, 14, [68, 42], white, 6, 12), 'right')) + magic([[24, 60, 26], [168, 70, 20], [26, 214, 18]]),
  ),
  'ai-user-description-modal': picture(
    223,
    242,
    groundWith(112, 128, 218, perfume, at(112, 130, person(veya), {scale: 1.02})) + at(138, 14, bubble(76, 44, ink, spark(26, 22, 22, jonquil) + spark(50, 22, 15, white))) + magic([[32, 60, 30], [198, 158, 22], [22, 150, 16]]),
  ),
  // The button covers what lies below 340.
  'ai-users-switch': picture(
    358,
    470,
    ground(179, 200, 344, perfume, {squeeze: 0.94}) +
      at(103, 48, photoPhone({...veya, eye: 'happy'}, 152, 288, lilacLight)) +
      face(cast.leo, 58, 148, 84, jonquil, {turn: -6}) +
      face(cast.ivy, 300, 254, 88, lilac, {turn: 6}) +
      at(226, 92, bubble(104, 50, main, words(19, 16, [66, 44], white, 7, 13))) +
      at(26, 232, bubble(98, 48, white, hearts([[33, 24, 22], [64, 24, 22, lavender]]), 'right')) +
      magic([[76, 74, 32], [330, 176, 26], [276, 318, 16], [44, 208, 16]]),
  ),
  'premium-benefits/ai-user-chat': picture(
    375,
    328,
    ground(187, 170, 350, perfume) +
      at(
        22,
        40,
        at(122, 24, photoPhone(veya, 132, 280, '#F7B3CF')) +
          at(14, 66, bubble(118, 58, main, words(20, 18, [78, 50], white, 7, 14), 'right')) +
          at(244, 132, bubble(118, 58, white, words(20, 18, [78, 56], lilac, 7, 14))) +
          at(26, 214, bubble(104, 50, white, hearts([[32, 25, 24], [62, 25, 24, lavender]]), 'right')) +
          magic([[290, 70, 36], [332, 236, 22], [58, 40, 18]]),
        {scale: 0.88},
      ),
  ),
};

const strip = (people, colors) =>
  picture(430, 140, people.map((who, i) => at(i * 110 - 5, 0, portrait(who, 100, 140, colors[i], {corner: 14}))).join(''));

/** A full-screen ground in the colours of the waiting list's status. */
/** Wider than phones are, so that a low one can show it smaller: the people stay above the button. */
const waitingRoom = isCalm =>
  picture(
    520,
    812,
    (() => {
      const [near, far, accent, sand] = isCalm ? ['#EAF4FF', '#BFDDFB', sky, '#BFDDFB'] : [mist, perfume, main];
      const day = gradient([[0, white], [0.4, near], [1, far]]);
      const looks = isCalm ? {top: 'tee', color: white} : {};
      return [
        day.definition,
        box(0, 0, 520, 812, 0, day.fill),
        print({...cast.mia, ...looks}, 154, 505, 120, 164, isCalm ? mint : lilac, {turn: -9}),
        print({...cast.kai}, 372, 485, 112, 152, isCalm ? '#DCEBFF' : jonquil, {turn: 10}),
        print({...cast.nia, ...looks}, 262, 565, 138, 186, isCalm ? sky : '#F7B3CF', {turn: 1}),
        badge(324, 651, 46, accent, 'check'),
        hourglass(392, 625, 78, {turn: 10, color: accent, sand}),
        hearts([[124, 632, 32, accent, -14], [406, 391, 24, lavender, 12]]),
        sparks([[268, 437, 30], [416, 680, 18, white]]),
      ].join('');
    })(),
  );

/** A firework's burst, 200 across: petals round a heart, with a dot beyond each. */
const burst = (x, y, size, color, second) => {
  const petal = (fill, dot) => path('M0 -36C6 -46 15 -68 10 -78C6 -86 -6 -86 -10 -78C-15 -68 -6 -46 0 -36Z', fill) + circle(0, -97, 6, dot);
  const petals = Array.from({length: 10}, (_, i) => at(0, 0, i % 2 ? petal(second, color) : petal(color, second), {turn: i * 36}));
  return at(x, y, petals.join('') + heart(0, 1, 52, color), {scale: size / 100});
};

const status = (who, isWoman) =>
  picture(
    375,
    436,
    groundWith(187, 210, 360, perfume, at(187, 204, person(who), {scale: 1.44}), {flip: !isWoman}) + at(24, 52, bubble(110, 58, main, [32, 55, 78].map(x => circle(x, 29, 7, white)).join(''))) + hourglass(314, 112, 92, {turn: 8}) + sparks([[58, 190, 30], [330, 236, 22, main], [286, 40, 18, lavender]]),
  );

const check = isCalm =>
  picture(
    260,
    210,
    ground(130, 106, 252, isCalm ? '#DCEBFF' : perfume) + at(88, 24, box(0, 0, 96, 150, 16, white) + at(14, 14, portrait({...cast.zoe, ...(isCalm ? {color: sky} : {})}, 68, 72, isCalm ? mint : lilac, {corner: 10, zoom: 0.85})) + words(14, 100, [68, 50], isCalm ? '#BFDDFB' : lilac, 7, 14), {turn: -4}) + at(174, 136, circle(0, 0, 30, white, {'fill-opacity': 0.5, stroke: isCalm ? sky : main, 'stroke-width': 8}) + line('M23 23L44 44', isCalm ? sky : main, 12)) + hourglass(56, 74, 58, isCalm ? {turn: -10, color: sky, sand: '#BFDDFB'} : {turn: -10}) + sparks([[214, 48, 24], [42, 158, 18, main]]),
  );

export const waitingList = {
  partners: picture(
    327,
    260,
    groundWith(163, 134, 302, perfume, at(106, 134, person({...cast.ivy, eye: 'happy', tilt: 5}), {scale: 0.98}) + at(222, 134, person({...cast.leo, tilt: -5}), {scale: 0.98}), {squeeze: 0.92}) + heart(164, 44, 52, main, 0) + sparks([[40, 66, 28], [290, 68, 22, main], [292, 160, 16, white]]),
  ),
  'partner-pair-icon': picture(24, 24, circle(8.8, 12, 6.9, 'none', {stroke: ink, 'stroke-width': 1.8}) + circle(15.2, 12, 6.9, 'none', {stroke: ink, 'stroke-width': 1.8}) + heart(12, 12.2, 5.4, main)),
  'wait-list-status-female': status({...cast.eva, eye: 'open'}, true),
  'wait-list-status-male': status(cast.max, false),
  'almost-there-background': waitingRoom(false),
  'white-listing/almost-there-background-white-listing': waitingRoom(true),
  'profile-check-in-progress-light': check(false),
  'white-listing/profile-check-in-progress-light-white-listing': check(true),
  'you-are-in-men-1': strip([cast.leo, cast.kai, cast.max, cast.sam], [perfume, jonquil, lilac, lilacLight]),
  'you-are-in-men-2': strip([cast.raj, {...cast.ash, hairColor: '#F2C14E'}, {...cast.leo, hairColor: '#20141C', skin: 'brown', color: main}, {...cast.max, hairColor: '#3A2218', skin: 'tan', color: white}], ['#F7B3CF', lavender, perfume, jonquil]),
  // It lies over a screen for a moment: beside the title, at the photos' edges and above the button.
  firework: picture(
    375,
    812,
    (() => {
      const random = scatter(33);
      const papers = [[214, 234, 14], [346, 374, 16], [634, 694, 18]].map(([top, bottom, count]) =>
        at(0, top, confetti(random, count, 375, bottom - top, [main, gold, lavender, lilac, mint])),
      );
      return papers.join('') + burst(46, 66, 34, main, gold) + burst(328, 68, 32, lavender, main) + burst(188, 667, 32, main, lavender) + burst(60, 669, 27, gold, main) + burst(318, 666, 30, lavender, gold);
    })(),
  ),
};

const note = (size, turn) => picture(size, size, emoji('money-with-wings', size / 2, size / 2, size * 1.02, {turn}));

export const invitation = {
  'invite-friends/flying-dollars-small': note(56, 8),
  'invite-friends/flying-dollars-medium': note(84, -12),
  'invite-friends/flying-dollars-large': note(118, 4),
  'invite-friends/cloud-1': picture(120, 60, cloud(60, 32, 116, white) + cloud(84, 42, 60, lilacLight)),
  'invite-friends/cloud-2': picture(90, 46, cloud(45, 24, 86, white)),
  'invite-friends/cloud-3': picture(150, 74, cloud(75, 40, 144, white) + cloud(44, 52, 74, lilacLight)),
};
