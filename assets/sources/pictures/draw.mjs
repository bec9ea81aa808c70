import {emoji} from '../emoji.mjs';
import {icon} from '../icons.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, clip, gold, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mist, path, perfume, picture, scatter, white} from '../paint.mjs';
import {cloud, coin, confetti, crown, envelope, heart, hearts, spark, sparks} from '../things.mjs';

/** Rays from a point, as behind a prize. */
const rays = (x, y, size, color, opacity, count = 14) =>
  Array.from({length: count}, (_, i) => {
    const [from, to] = [i / count, (i + 0.5) / count].map(share => share * Math.PI * 2);
    return path(`M${x} ${y}L${(x + Math.cos(from) * size).toFixed(1)} ${(y + Math.sin(from) * size).toFixed(1)}L${(x + Math.cos(to) * size).toFixed(1)} ${(y + Math.sin(to) * size).toFixed(1)}Z`, color, {opacity});
  }).join('');

const prize = (width, height, drawing, more = '') => picture(width, height, drawing + more);

const cash = (x, y, size, turn) => emoji('money-with-wings', x, y, size, {turn});

const greenLetter = (x, y, width, turn = 0) =>
  envelope(x, y, width, {turn, color: main, letter: at(0, -26, box(-34, -20, 68, 46, 5, '#38C172') + circle(0, 0, 12, '#A1F5A8') + word('$', 0, 7, 20, '#1E7F48'))});

/** A small cloud that floats, round on all sides and 100 wide. */
const puff = (x, y, width, color) =>
  at(x, y, path('M-30 18C-44 22 -54 8 -46 -3C-48 -16 -34 -24 -24 -18C-18 -32 6 -34 13 -21C25 -28 39 -19 37 -7C51 -4 52 14 38 17C31 28 16 29 8 22C-2 31 -22 30 -30 18Z', color), {scale: width / 100});

/** A bank of clouds across the screen, solid below its edge; `edge` lists the tops of its rounds. */
const bank = (edge, height, color, opacity) =>
  `<g opacity="${opacity}">${edge.map(([x, y, r]) => circle(x, y, r, color)).join('')}${path(`M0 ${edge[0][1]}${edge.map(([x, y]) => `L${x} ${y}`).join('')}L375 ${edge.at(-1)[1]}V${height}H0Z`, color)}</g>`;

const clouds = height =>
  bank([[20, 126, 62], [110, 96, 54], [196, 122, 58], [284, 90, 56], [360, 118, 60]], height, lilacLight, 0.45) +
  bank([[0, 190, 60], [78, 172, 52], [160, 196, 56], [246, 168, 58], [330, 190, 62]], height, lilacLight, 1);

export default {
  'daily-drop/clock': icon('clock', {size: 16}),
  // Screens recolour this one, so it is a shape of one colour.
  'daily-drop/daily-drop-background': picture(375, 658, clouds(658)),
  'daily-drop/daily-drop-background-2': picture(375, 592, clouds(592) + cash(322, 44, 62, 10) + cash(48, 40, 54, -10) + coin(190, 40, 34, 12) + confetti(scatter(77), 14, 375, 78, [main, jonquil, lavender, gold])),
  'daily-drop/daily-drop-flying-dollars': picture(
    240,
    130,
    puff(66, 100, 84, white) + puff(176, 100, 84, white) + puff(122, 88, 132, perfume) + cash(120, 54, 100, 0) + cash(42, 62, 66, -16) + cash(199, 60, 70, 14) + sparks([[78, 22, 22], [168, 18, 16, main]]),
  ),
  'daily-drop/prize-bag': prize(78, 84, emoji('money-bag', 39, 42, 84)),
  'daily-drop/prize-cup': prize(104, 110, emoji('trophy', 52, 56, 106) + heart(52, 40, 24, white, -8)),
  'daily-drop/prize-envelope': prize(78, 84, greenLetter(39, 50, 70)),
  'daily-drop/timer-background': picture(
    329,
    160,
    (() => {
      const silk = gradient([[0, '#E9D6FC'], [1, lavender]], [0, 0, 1, 1]);
      return silk.definition + box(0, 0, 329, 160, 24, silk.fill) + clip('<rect width="329" height="160" rx="24"/>', rays(164, 190, 300, white, 0.16, 18) + sparks([[26, 30, 24, white], [304, 34, 18, jonquil], [310, 140, 14, white]]));
    })(),
  ),
  'daily-drop/like-stroke': icon('heart'),
  'daily-drop/warning-icon': picture(24, 24, path('M12 3.6L21.6 20.2H2.4Z', gold, {stroke: gold, 'stroke-width': 3, 'stroke-linejoin': 'round'}) + line('M12 9V14', ink, 2.2) + circle(12, 17.6, 1.3, ink)),
  'daily-drop/result-card-background': picture(
    331,
    207,
    (() => {
      const silk = gradient([[0, '#EFE0FD'], [1, perfume]]);
      return silk.definition + box(0, 0, 331, 207, 0, silk.fill) + rays(165, 70, 300, white, 0.42, 16) + confetti(scatter(13), 34, 331, 207, [main, jonquil, lavender, gold]);
    })(),
  ),
  'daily-drop/no-win-card-background': picture(331, 207, (() => {
    const silk = gradient([[0, mist], [1, '#EBD8F6']]);
    return silk.definition + box(0, 0, 331, 207, 0, silk.fill) + cloud(46, 186, 130, white) + cloud(286, 30, 120, white) + hearts([[300, 176, 30, lilac, 12], [30, 30, 22, lilac, -12]]);
  })()),
  'daily-drop/result-card-scratch-background': picture(
    331,
    207,
    (() => {
      const metal = gradient([[0, '#C9A7F0'], [0.35, '#B385E4'], [0.55, '#D3B6F6'], [1, '#A06FD8']], [0, 0, 1, 1]);
      const pattern = Array.from({length: 40}, (_, i) => {
        const [x, y] = [(i % 8) * 46 + (Math.floor(i / 8) % 2) * 23 + 6, Math.floor(i / 8) * 46 + 12];
        return i % 2 ? spark(x, y, 15, '#FFFFFF') : heart(x, y, 14, '#FFFFFF', -12);
      }).join('');
      return metal.definition + box(0, 0, 331, 207, 0, metal.fill) + `<g opacity=".22">${pattern}</g>` + box(58, 76, 215, 56, 28, ink) + word('Scratch me!', 165.5, 112, 25, white);
    })(),
  ),
  'daily-drop/result-prize-cup': prize(96, 96, emoji('trophy', 48, 48, 98) + heart(48, 33, 22, white, -8)),
  'daily-drop/result-prize-bag': prize(96, 96, emoji('money-bag', 48, 48, 98)),
  'daily-drop/result-prize-envelope': prize(110, 96, greenLetter(55, 58, 96)),
  'daily-drop/result-prize-voziz': prize(130, 104, coin(34, 64, 52, -12) + coin(96, 64, 52, 12) + coin(65, 46, 72, 0) + sparks([[14, 24, 18], [116, 22, 16, main]])),
  'daily-drop/winner-crown': picture(43, 39, at(26, 33, crown(), {scale: 0.345, turn: -16})),
  'daily-drop/email-background': picture(375, 75, (() => {
    const silk = gradient([[0, perfume, 0], [0.2, perfume], [0.8, perfume], [1, perfume, 0]], [0, 0, 1, 0]);
    return silk.definition + box(0, 8, 375, 59, 0, silk.fill) + sparks([[40, 18, 20, main], [338, 56, 18, main], [318, 14, 12, white]]);
  })()),
};
