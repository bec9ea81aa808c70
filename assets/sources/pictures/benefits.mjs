import {emoji} from '../emoji.mjs';
import {at, box, circle, gold, ink, jonquil, lavender, lilac, lilacLight, line, main, mint, perfume, picture, sky, white} from '../paint.mjs';
import {cast} from '../people.mjs';
import {face, print} from '../scenes.mjs';
import {badge, bolt, bubble, coin, crown, ground, pin, sparks, words} from '../things.mjs';

const slide = drawing => picture(375, 270, ground(187, 138, 340, perfume, {squeeze: 0.88}) + drawing);

/** A banner's little picture, 100 by 100. */
const square = drawing => picture(100, 100, circle(50, 50, 48, perfume) + drawing);

const calmWoman = name => ({...cast[name], top: 'tee', color: white, mouth: 'smile'});
/** Whom a member of each kind is shown in the calm pictures. */
const shown = {
  man: [calmWoman('mia'), calmWoman('ivy'), calmWoman('nia')],
  woman: [{...cast.leo, color: sky}, cast.max, cast.sam],
  'non-binary': [cast.ash, calmWoman('ada'), {...cast.kai, color: sky}],
};
const hues = ['#BFDDFB', jonquil, mint];

/** Lowered, because a phone's clock and island lie over the upper part. */
const calmScene = drawing =>
  picture(375, 328, ground(187, 168, 350, '#DCEBFF') + at(22, 34, drawing, {scale: 0.88}) + sparks([[50, 82, 30], [330, 250, 22, sky], [322, 76, 18, lavender]]));

const calmBenefits = Object.fromEntries(
  Object.entries(shown).flatMap(([kind, people]) => [
    [
      `white-listing/premium-benefits/popular-users-${kind}`,
      calmScene(print(people[1], 90, 210, 100, 134, hues[1], {turn: -9}) + print(people[2], 286, 210, 100, 134, hues[2], {turn: 9}) + print(people[0], 188, 194, 130, 174, hues[0]) + at(188, 106, crown(gold, sky), {scale: 0.8})),
    ],
    [
      `white-listing/premium-benefits/last-seen-${kind}`,
      calmScene(
        people
          .map((who, i) =>
            at(70, 32 + i * 90, box(0, 0, 236, 78, 20, white) + face(who, 42, 39, 56, hues[i], {width: 0}) + words(82, 24, [96, 64], '#BFDDFB', 9, 19) + circle(208, 39, 9, i === 2 ? '#C3C9CE' : '#00C376')),
          )
          .join(''),
      ),
    ],
    [
      `white-listing/premium-benefits/extra-likes-${kind}`,
      calmScene(people.map((who, i) => face(who, 82 + i * 106, i === 1 ? 122 : 156, i === 1 ? 120 : 92, hues[i])).join('') + badge(188, 206, 64, sky, 'plus') + badge(82, 214, 40, sky, 'plus') + badge(294, 214, 40, sky, 'plus')),
    ],
  ]),
);

export const benefits = {
  'voziz-benefits/voziz-benefit-likes-new': slide(
    face(cast.mia, 92, 126, 92, jonquil) + face(cast.leo, 188, 104, 112, lilacLight) + face(cast.nia, 284, 126, 92, lilac) + badge(118, 166, 38, main, 'plus') + badge(226, 152, 44, main, 'plus') + badge(310, 166, 38, main, 'plus') + coin(150, 214, 46, -10) + coin(204, 220, 40, 8) + sparks([[44, 62, 28], [334, 66, 22, main]]),
  ),
  'voziz-benefits/voziz-benefit-likes-small': picture(140, 101, face(cast.mia, 48, 48, 66, jonquil) + face(cast.leo, 94, 48, 66, perfume) + badge(72, 78, 32, main, 'plus')),
  'voziz-benefits/voziz-benefit-flash-messages': slide(at(104, 66, bubble(166, 100, main)) + bolt(187, 116, 112, jonquil, 6, '#9B1550') + face(cast.ivy, 80, 194, 68, jonquil) + coin(284, 194, 50, 12) + sparks([[60, 72, 28], [318, 86, 22, main]])),
  'voziz-benefits/voziz-benefit-boost': slide(
    print(cast.kai, 98, 154, 78, 104, lilac, {turn: -9}) + print(cast.zoe, 276, 154, 78, 104, jonquil, {turn: 9}) + print(cast.eva, 187, 122, 104, 140, '#F7B3CF') + at(187, 50, crown(), {scale: 0.64}) + emoji('rocket', 312, 66, 74, {turn: -6}) + coin(76, 226, 42, -10) + sparks([[48, 76, 26], [226, 224, 20, main]]),
  ),
  'voziz-benefits/voziz-benefit-follow-ups': slide(
    at(92, 44, bubble(150, 46, white, words(20, 15, [104], lilac, 8))) + at(92, 102, bubble(168, 46, white, words(20, 15, [120], lilac, 8))) + at(92, 160, bubble(128, 50, main, words(20, 16, [84], white, 9))) + face(cast.max, 52, 190, 62, jonquil) + badge(236, 186, 40, ink, 'check') + coin(304, 142, 58, 12) + sparks([[304, 60, 28], [300, 220, 18, main]]),
  ),
  'premium-banners/premium-description-cities': square(
    box(20, 44, 16, 36, 3, white) + box(38, 30, 20, 50, 3, lilacLight) + box(60, 50, 18, 30, 3, white) + [36, 46, 56].map(y => box(43, y, 4, 5, 1, lavender) + box(50, y, 4, 5, 1, lavender)).join('') + pin(66, 56, 46, main) + line('M14 80H86', ink, 3),
  ),
  'premium-banners/premium-description-likes': square(face(cast.mia, 36, 44, 44, jonquil, {width: 3}) + face(cast.leo, 66, 44, 44, lilacLight, {width: 3}) + badge(51, 72, 30, main, 'plus')),
  'premium-banners/premium-description-read-status': square(at(16, 28, bubble(68, 40, white)) + line('M32 48L39 55L51 41M46 54L48 56L64 40', main, 4.4)),
  'premium-banners/premium-description-popular': square(face(cast.eva, 50, 60, 54, jonquil, {width: 3}) + at(50, 38, crown(), {scale: 0.36})),
  'premium-banners/premium-description-last-seen': square(face(cast.kai, 50, 50, 66, jonquil, {width: 3}) + circle(72, 72, 10, '#00C376', {stroke: white, 'stroke-width': 4})),
  ...calmBenefits,
};
