import {at, box, gradient, lavender, lilac, lilacLight, main, mist, mix, perfume, picture, white} from './paint.mjs';
import {cast} from './people.mjs';
import {print} from './scenes.mjs';
import {ground, heart, spark} from './things.mjs';

const [width, height] = [375, 812];
const [x, y] = [187, 226];

/** The colour of the way down, by how far one has come: 0 at the bottom, 1 at the rim. */
const depth = share => {
  const stops = ['#B81A5C', main, '#EC6FA2', '#F5B6D2', lilacLight, mist, white];
  const place = Math.min(0.9999, Math.max(0, share)) * (stops.length - 1);
  return mix(stops[Math.floor(place)], stops[Math.floor(place) + 1], place % 1);
};

const falling = ['mia', 'kai', 'ivy', 'leo', 'nia', 'max', 'zoe', 'sam'];
const grounds = ['#F6FF94', lilac, '#A1F5A8', perfume, '#F7B3CF', lilacLight, '#F6FF94', lilac];

/** Photos tumble down a hole of hearts. `moment` runs from 0 to 1, where it looks as at 0 again. */
export const rabbitHole = moment => {
  const rings = 13;
  const growth = 1.42;
  const hearts = Array.from({length: rings}, (_, i) => {
    const step = i + ((moment * 5) % 1);
    const size = 16 * growth ** step;
    return {size, fill: depth((step - 0.4) / (rings - 3)), turn: -12 - step * 5};
  }).toReversed();
  const photos = falling.map((name, i) => {
    const way = (moment + i / falling.length) % 1;
    const near = (1 - way) ** 1.35;
    const turn = i * 2.4 + way * 2.4;
    const [left, top] = [x + Math.cos(turn) * near * 330, y + Math.sin(turn) * near * 330];
    // The lower part of the screen belongs to the logo, the title and the buttons.
    const isFree = Math.min(1, Math.max(0, (390 - top) / 70));
    return {
      near,
      svg: at(
        left,
        top,
        print(cast[name], 0, 0, 92, 122, grounds[i]),
        {scale: 0.05 + near * 1.25, turn: way * 130 - 50 + (i % 3) * 14, opacity: Math.min(isFree, way * 12, (1 - way) * 9)},
      ),
    };
  });
  const veil = gradient([[0, white, 0], [0.3, white, 0.82], [0.55, white, 0.94], [1, lilacLight, 1]]);
  return picture(
    width,
    height,
    [
      box(0, 0, width, height, 0, white),
      ...hearts.map(({size, fill, turn}) => heart(x, y + size * 0.02, size, fill, turn)),
      ...photos.toSorted((a, b) => a.near - b.near).map(({svg}) => svg),
      veil.definition,
      box(0, 330, width, height - 330, 0, veil.fill),
    ].join(''),
  );
};

const circleOf = (moment, turns, start) => (moment * turns + start) * Math.PI * 2;

/** Soft shapes that keep meeting and parting, as two do who have not decided yet. */
export const situationship = moment => {
  const day = gradient([[0, white], [0.6, mist], [1, lilacLight]]);
  const turn = circleOf(moment, 1, 0);
  const [near, far] = [Math.cos(turn), Math.sin(turn)];
  return picture(
    width,
    height,
    [
      day.definition,
      box(0, 0, width, height, 0, day.fill),
      ground(110 - near * 44, 300 + far * 30, 330, perfume, {turn: far * 12}),
      `<g opacity=".8">${ground(276 + near * 44, 430 - far * 30, 320, '#F8CFE0', {turn: -far * 12, flip: true})}</g>`,
      ...Array.from({length: 12}, (_, i) => {
        const way = (moment + i / 12) % 1;
        const side = Math.sin(circleOf(way, 2, i / 12)) * 14;
        const place = 18 + ((i * 137) % 340);
        const opacity = Math.min(1, way * 6, (1 - way) * 6) * 0.75;
        const sign = i % 3 === 0 ? spark(0, 0, 22, white) : heart(0, 0, 16 + (i % 4) * 5, i % 2 ? white : i % 4 ? lavender : '#F08CB4');
        return at(place + side, 830 - way * 850, sign, {turn: side, opacity: +opacity.toFixed(3)});
      }),
    ].join(''),
  );
};
