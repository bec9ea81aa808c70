import {emoji} from '../emoji.mjs';
import {at, box, circle, clip, glow, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mist, path, perfume, picture, shade, tint, white} from '../paint.mjs';
import {cast, person} from '../people.mjs';
import {face, photoPhone} from '../scenes.mjs';
import {badge, bubble, flame, ground, groundWith, hearts, sparks, words} from '../things.mjs';

/** Nobody in particular: the shape of a person in two tones. */
const silhouette = (isWoman, back, front) =>
  (isWoman
    ? path('M-38 -8C-40 -44 -18 -54 2 -53C28 -52 41 -34 39 -4C38 20 46 34 48 58C50 78 38 84 26 82L-28 82C-42 82 -50 74 -47 56C-44 36 -37 20 -38 -8Z', shade(back, 0.08))
    : path('M-34 0C-40 -30 -28 -52 2 -52C30 -52 40 -30 34 0Z', shade(back, 0.08))) +
  path('M-66 122C-66 82 -54 64 -22 57C-14 54 -13 48 -13 30L13 30C13 48 14 54 22 57C54 64 66 82 66 122Z', front) +
  path('M-30 -8C-30 -32 -18 -42 0 -42C18 -42 30 -32 30 -8C30 20 18 37 0 37C-18 37 -30 20 -30 -8Z', front) +
  path(isWoman ? 'M-32 -2C-34 -34 -18 -46 2 -46C24 -46 34 -28 32 0C28 -10 22 -20 8 -28C-2 -18 -22 -16 -32 -2Z' : 'M-32 -2C-38 -30 -26 -48 2 -48C28 -48 38 -30 32 -2C30 -8 28 -14 26 -20C12 -26 -12 -26 -26 -20C-28 -14 -30 -8 -32 -2Z', shade(back, 0.08));

const noAvatar = isWoman => {
  const sky = gradient([[0, '#F4E3F8'], [1, perfume]]);
  return picture(144, 144, sky.definition + box(0, 0, 144, 144, 0, sky.fill) + at(72, 68, silhouette(isWoman, lavender, white), {scale: 0.86}));
};

const noPhoto = isWoman =>
  picture(
    214,
    302,
    box(2, 2, 210, 298, 24, lilacLight) +
      clip('<rect x="2" y="2" width="210" height="298" rx="24"/>', at(107, 170, silhouette(isWoman, lilac, white), {scale: 1.36})) +
      at(172, 46, circle(0, 0, 24, white) + box(-13, -7, 26, 18, 5, ink) + path('M-6 -7L-3 -12H3L6 -7Z', ink) + circle(0, 2, 5.4, white)),
  );

/** Stands for anybody, as the head and shoulders of `default_avatar_white` do. */
const anybody = size => {
  const sky = gradient([[0, '#F4E3F8'], [1, perfume]]);
  const person = path('M-58 122C-58 74 -34 50 0 50C34 50 58 74 58 122Z', white) + circle(0, 0, 36, white);
  return picture(size, size, sky.definition + clip(`<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}"/>`, box(0, 0, size, size, 0, sky.fill) + at(size / 2, size * 0.42, person, {scale: size / 168})));
};

const round = size => {
  const sky = gradient([[0, '#F4E3F8'], [1, perfume]]);
  return picture(size, size, sky.definition + clip(`<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}"/>`, box(0, 0, size, size, 0, sky.fill) + at(size / 2, size * 0.47, silhouette(false, lavender, white), {scale: size / 168})));
};

const popular = (from, to, drawing) => {
  const sky = gradient([[0, from], [1, to]], [0, 0, 1, 1]);
  return picture(167, 211, sky.definition + box(0, 0, 167, 211, 18, sky.fill) + clip('<rect width="167" height="211" rx="18"/>', drawing));
};

export const avatars = {
  default_avatar_white: picture(48, 48, path('M4 48C4 34 14 29 24 29C34 29 44 34 44 48Z', white) + circle(24, 15, 11, white)),
  'default-avatar-round': round(48),
  'avatar-placeholder-round': anybody(48),
  'no-avatar-fem': noAvatar(true),
  'no-avatar-mal': noAvatar(false),
  'no-photo-yet-fem': noPhoto(true),
  'no-photo-yet-mal': noPhoto(false),
  'popular-user-avatar-background': picture(
    140,
    171,
    glow(70, 100, 70, main, 0.6) + at(70, 150, flame('#FF5A3C', '#FFCF4A'), {scale: 1.46}) + at(32, 94, flame('#FF7A3C', '#FFCF4A'), {scale: 0.62, turn: -16}) + at(108, 94, flame('#FF7A3C', '#FFCF4A'), {scale: 0.62, turn: 16}) + circle(70, 102, 69, '#FF5A3C'),
  ),
  'popular-background-1': popular(lilacLight, perfume, at(130, 216, flame('#FFFFFF', lilacLight), {scale: 1.5})),
  'popular-background-2': popular(perfume, lavender, hearts([[134, 40, 90, tint(lavender, 0.3), 14], [26, 190, 110, tint(lavender, 0.2), -16]])),
  'popular-background-3': popular('#F7B3CF', main, at(34, 222, flame('#FF8FB5', '#FFD0E0'), {scale: 1.5})),
  'popular-background-4': popular(jonquil, perfume, sparks([[130, 44, 90, white, 10], [30, 176, 60, white]])),
};

/** Cards that nobody is on, fanned out, with a looking glass over them. */
const emptyDeck = (card, edge, sign) =>
  at(-58, 6, box(-42, -60, 84, 120, 16, card, {opacity: 0.55}), {turn: -14}) +
  at(58, 6, box(-42, -60, 84, 120, 16, card, {opacity: 0.55}), {turn: 14}) +
  box(-50, -72, 100, 144, 18, card) +
  circle(0, -14, 26, edge) +
  box(-28, 28, 56, 8, 4, edge) +
  box(-18, 44, 36, 8, 4, edge) +
  at(34, 44, circle(0, 0, 32, sign, {'fill-opacity': 0.28, stroke: sign, 'stroke-width': 8}) + line('M24 24L44 44', sign, 12) + path('M-14 -12A20 20 0 0 1 2 -20', 'none', {stroke: white, 'stroke-width': 5, 'stroke-linecap': 'round'}));

const nobody = {
  'feed-no-result-female': picture(
    375,
    296,
    ground(187, 150, 320, perfume) + at(187, 148, emptyDeck(white, lilacLight, ink), {scale: 1.05}) + face({...cast.mia, eye: 'happy'}, 306, 84, 66, jonquil, {turn: 6}) + face({...cast.leo}, 70, 214, 58, lilac, {turn: -6}) + sparks([[64, 60, 30], [326, 214, 22, main]]),
  ),
  'feed-no-result-white': picture(
    375,
    296,
    at(187, 146, emptyDeck(white, lilacLight, main), {scale: 1.08}) + sparks([[60, 78, 30], [316, 80, 22, perfume], [322, 214, 16, white], [56, 216, 18, main]]),
  ),
};

const waiting = (who, other, isCalm, isWoman) =>
  picture(
    328,
    328,
    groundWith(164, 166, 312, isCalm ? '#DCEBFF' : perfume, at(164, 176, person(who), {scale: 1.24}), {flip: !isWoman}) +
      at(22, 44, bubble(92, 54, isCalm ? '#5BADFF' : main, hearts([[30, 27, 26, white], [62, 27, 26, white]]))) +
      face(other, 270, 78, 74, isCalm ? '#A1F5A8' : jonquil, {turn: 6}) +
      badge(300, 108, 34, isCalm ? '#5BADFF' : main, 'plus') +
      sparks([[296, 186, 26], [30, 150, 20, main], [164, 44, 18, white]]),
  );

const watched = (who, isCalm) =>
  picture(
    328,
    328,
    ground(164, 168, 312, isCalm ? '#DCEBFF' : lilacLight) +
      at(94, 44, photoPhone(who, 140, 252, isCalm ? '#A1F5A8' : perfume), {turn: 0}) +
      [[52, 104, -10], [276, 128, 10], [58, 232, 8]]
        .map(([x, y, turn], i) =>
          at(x, y, path('M-34 0C-22 -20 22 -20 34 0C22 20 -22 20 -34 0Z', white, {stroke: ink, 'stroke-width': 3, 'stroke-linejoin': 'round'}) + circle(0, 0, 13, [main, lavender, ink][i]) + circle(4, -4, 4, white), {turn, scale: 1.08}),
        )
        .join('') +
      sparks([[272, 52, 28], [282, 230, 20, main]]),
  );

const calm = {top: 'roll', color: '#5BADFF', mouth: 'smile'};

const blurredCards = (people, colors) =>
  people
    .map((who, i) => {
      const [x, y] = [16 + (i % 2) * 177, 20 + Math.floor(i / 2) * 236];
      return at(x, y, clip('<rect width="166" height="224" rx="20"/>', box(0, 0, 166, 224, 0, colors[i]) + at(83, 112, person(who), {scale: 1.1}) + box(0, 170, 166, 54, 0, white, {opacity: 0.28}) + words(14, 186, [76, 48], white, 8, 14)) + badge(146, 18, 28, main, 'check'));
    })
    .join('');

export const emptyLists = {
  ...nobody,
  'likes-no-result-female': waiting({...cast.mia, eye: 'down'}, cast.leo, false, true),
  'likes-no-result-male': waiting({...cast.leo, eye: 'down'}, cast.mia, false, false),
  'profile-visitors-no-result-female': watched(cast.eva, false),
  'profile-visitors-no-result-male': watched(cast.kai, false),
  'chats-no-result': picture(
    305,
    287,
    ground(152, 146, 290, perfume) + face(cast.nia, 66, 92, 88, jonquil) + face(cast.max, 240, 204, 88, lilacLight) + at(120, 62, bubble(136, 58, main, hearts([[34, 29, 26, white], [68, 29, 26, white], [102, 29, 26, white]]))) + at(52, 168, bubble(124, 52, white, words(20, 17, [84, 52], lilac, 7, 13), 'right')) + sparks([[270, 46, 26], [34, 190, 18, main]]),
  ),
  'ai-flow-empty-list-image': picture(375, 615, blurredCards([cast.leo, cast.ivy, cast.sam, cast.eva, cast.max, cast.nia], [perfume, jonquil, lilac, lilacLight, mist, lavender])),
  'ai-flow-empty-list-image-2': picture(375, 615, blurredCards([cast.mia, cast.kai, cast.ada, cast.raj, cast.zoe, cast.ash], [lilacLight, perfume, '#F7B3CF', lavender, jonquil, lilac])),
  'white-listing/chats-no-result-white-listing': picture(
    305,
    287,
    ground(152, 146, 290, '#DCEBFF') + face({...cast.ivy, color: white}, 66, 92, 88, jonquil) + face(cast.max, 240, 204, 88, '#A1F5A8') + at(120, 62, bubble(136, 58, '#5BADFF', words(22, 18, [92, 60], white, 8, 15))) + at(52, 168, bubble(124, 52, white, words(20, 17, [84, 52], '#BFDDFB', 7, 13), 'right')) + emoji('hot-beverage', 152, 252, 50) + sparks([[270, 46, 26], [34, 190, 18, main]]),
  ),
  'white-listing/likes-no-result-female-white-listing': waiting({...cast.mia, ...calm, eye: 'down'}, cast.max, true, true),
  'white-listing/likes-no-result-male-white-listing': waiting({...cast.leo, ...calm, eye: 'down'}, cast.ivy, true, false),
  'white-listing/profile-visitors-no-result-female-white-listing': watched({...cast.eva, color: '#5BADFF', mouth: 'smile', eye: 'happy'}, true),
  'white-listing/profile-visitors-no-result-male-white-listing': watched({...cast.kai, color: '#5BADFF'}, true),
};
