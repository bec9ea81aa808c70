/*
 * Draws a cat or a dog that sits and faces the viewer, and lays a shadow on the scene behind it.
 * Both animals work alike: a coat is picked, then the collar while the body is built, then the
 * tilt of the head, so these draws follow a fixed order. Body and head share one set of
 * coordinates with x = 0 as the axis of symmetry. The head comes after the body and covers the
 * neck, and the whole is moved to its place at the end.
 */
import type {Random} from '../random';
import type {Scene} from '../scenes';
import {circle, ellipse, group, line, path} from '../shapes';

const DARK = '#2e2226';
const PINK = '#ef9a9f';

/** Animals are drawn by their right half. */
const mirrored = (half: string) => half + group('scale(-1 1)', half);

/** The scene with the shadow on which an animal sits. */
export const withShadow = (scene: Scene): Scene => ({
  ...scene,
  // Added after the scene so that it lies on the ground. Its height of 1290 matches the paws,
  // which end up near 690 + 600 after the animals are moved; shifting the animals means shifting
  // this as well.
  background: () => scene.background() + ellipse(600, 1290, 320, 46, '#000', 'opacity="0.25"'),
});

const CATS = [
  {coat: '#eb9a4d', marks: '#c9722e', bib: '#fff1de', eyes: '#9cc46a'},
  {coat: '#9aa0ad', marks: '#6f7584', bib: '#f4f2f0', eyes: '#f0c24f'},
  {coat: '#3a3642', marks: '#322e39', bib: '#faf6f0', eyes: '#c9d95f'},
  {coat: '#f3e6d4', marks: '#d9bd9c', bib: '#fffaf2', eyes: '#7dbbe6'},
];

const COLLARS = ['#d9534a', '#3f8f8a', '#4a6fb5', '#e3a93a'];

export const cat = (random: Random) => {
  const {coat, marks, bib, eyes} = random.pick(CATS);
  // The tail comes first and disappears behind the body. The mirrored coat starts at x = -1, not
  // 0, so that the halves overlap and no thin seam shows along the axis.
  const body =
    line('M170 540C340 560 330 400 290 330C262 280 290 230 320 226', marks, 58) +
    mirrored(
      path('M-1 60H120C170 190 250 330 236 480C230 560 190 590 120 590H-1Z', coat) +
        line('M168 250l-44 16M202 330l-50 12M222 410l-46 6', marks, 18) +
        ellipse(176, 572, 62, 30, bib),
    ) +
    path('M-104 110H104C110 260 50 370 0 400C-50 370 -110 260 -104 110Z', bib) +
    mirrored(
      line('M122 380C124 450 116 520 112 560M0 420V570', '#000', 6, 'opacity="0.13"') +
        ellipse(58, 580, 56, 34, bib) +
        line('M42 590v18M74 590v18', '#000', 4, 'opacity="0.2"'),
    ) +
    line('M-118 140Q0 214 118 140', random.pick(COLLARS), 28) +
    circle(0, 204, 24, '#f4c552') +
    circle(-7, 197, 7, '#fff3c4');
  // Ears come before the face, which hides where they begin. The glints in the eyes are placed one
  // by one instead of mirrored, because light from one side falls on the same side of both eyes:
  // each large glint sits 12 to the left.
  const head =
    mirrored(
      path('M50 -150C100 -220 160 -268 190 -270C214 -220 214 -130 196 -50Z', coat) +
        path('M104 -150C130 -190 156 -214 176 -222C188 -186 186 -140 180 -104Z', PINK),
    ) +
    path(
      'M0 -172C140 -172 214 -90 222 20C226 110 130 166 0 166C-130 166 -226 110 -222 20C-214 -90 -140 -172 0 -172Z',
      coat,
    ) +
    path(
      'M0 -20C30 40 120 50 116 112C90 156 40 166 0 166C-40 166 -90 156 -116 112C-120 50 -30 40 0 -20Z',
      bib,
    ) +
    line('M0 -160v66', marks, 18) +
    mirrored(
      line('M48 -154l-8 46M210 0l-40 8M210 46l-38 -4', marks, 15) +
        ellipse(92, -4, 47, 45, DARK) +
        ellipse(92, -2, 42, 40, eyes) +
        ellipse(90, -2, 26, 33, DARK) +
        line('M0 76v14c6 26 42 26 54 4', DARK, 5) +
        line('M104 78l160 -20M106 96l160 10M100 112l140 40', '#fff', 3.5, 'opacity="0.9"'),
    ) +
    [-92, 92]
      .map(x => circle(x - 12, -18, 11, '#fff') + circle(x + 12, 12, 5, '#fff', 'opacity="0.8"'))
      .join('') +
    path('M-22 50H22C26 62 8 80 0 80C-8 80 -26 62 -22 50Z', '#e07f88');
  // The head turns about 0 120, close to the collar, so it stays on the neck. At 9 degrees the top
  // of the head, 292 above that point, moves about 46 sideways.
  return group('translate(590 690)', body + group(`rotate(${random.between(-9, 9)} 0 120)`, head));
};

/**
 * The ears' colour also paints the tail. areEarsUp chooses between two ear shapes and their place
 * in the drawing order.
 */
const DOGS = [
  {coat: '#e6b06a', ears: '#c98a45', bib: '#fbe6c2', areEarsUp: false},
  {coat: '#dd8c45', ears: '#dd8c45', bib: '#fff6e8', areEarsUp: true},
  {coat: '#c4854e', ears: '#5f3d2c', bib: '#fffaf2', areEarsUp: false},
  {coat: '#5b5a68', ears: '#4a4956', bib: '#faf6f0', areEarsUp: true},
];

export const dog = (random: Random) => {
  const {coat, ears, bib, areEarsUp} = random.pick(DOGS);
  // The haunches are the coat's own colour under a veil of black at 0.1, so they stand back from
  // the chest drawn over them whatever coat was picked.
  const body =
    path('M190 540C320 530 372 400 336 290C300 360 270 420 180 440Z', ears) +
    mirrored(
      ellipse(150, 470, 104, 120, coat) +
        ellipse(150, 470, 104, 120, '#000', 'opacity="0.1"') +
        ellipse(200, 572, 68, 30, bib) +
        path('M-1 60H130C176 190 182 320 150 420L134 580H-1Z', coat),
    ) +
    path('M-112 140H112C116 290 60 390 0 430C-60 390 -116 290 -112 140Z', bib) +
    path('M-22 580L-12 450Q0 430 12 450L22 580Z', '#000', 'opacity="0.22"') +
    mirrored(
      ellipse(80, 580, 64, 36, bib) + line('M62 590v20M98 590v20', '#000', 4, 'opacity="0.2"'),
    ) +
    path(
      'M-152 130Q0 190 152 130L158 170C110 250 50 310 0 340C-50 310 -110 250 -158 170Z',
      random.pick(COLLARS),
    ) +
    [
      [-84, 214],
      [0, 296],
      [84, 214],
      [-40, 252],
      [40, 252],
    ]
      .map(([x = 0, y = 0]) => circle(x, y, 8, '#fff', 'opacity="0.85"'))
      .join('');
  // Upright ears are drawn before the face and rise from behind it, whereas hanging ears come
  // after it and fall over its sides. Just one of the two conditions adds markup for a given dog.
  const head =
    (areEarsUp
      ? mirrored(
          path('M40 -180C80 -270 140 -330 180 -336C216 -270 214 -160 180 -70Z', ears) +
            path('M96 -180C116 -230 144 -266 168 -280C186 -236 184 -180 168 -130Z', '#f3c0b4'),
        )
      : '') +
    path(
      'M0 -204C126 -204 186 -120 194 0C200 100 120 170 0 170C-120 170 -200 100 -194 0C-186 -120 -126 -204 0 -204Z',
      coat,
    ) +
    path(
      'M0 -190C30 -190 22 -70 48 -24C110 6 140 56 128 104C110 160 50 182 0 182C-50 182 -110 160 -128 104C-140 56 -110 6 -48 -24C-22 -70 -30 -190 0 -190Z',
      bib,
    ) +
    (areEarsUp
      ? ''
      : mirrored(
          path(
            'M104 -184C190 -196 262 -110 272 10C276 80 240 118 208 100C160 60 172 -90 104 -184Z',
            ears,
          ),
        )) +
    path('M-84 84Q-36 104 0 78Q36 104 84 84C70 176 -70 176 -84 84Z', '#5a2a30') +
    path('M-38 116Q0 100 38 116V166C38 220 -38 220 -38 166Z', '#f0808c') +
    line('M0 118v52', '#d45f70', 4) +
    mirrored(
      circle(88, -54, 29, DARK) +
        ellipse(92, -112, 22, 12, bib, 'opacity="0.8"') +
        line('M0 50v26C30 106 76 98 96 70', DARK, 7),
    ) +
    [-88, 88]
      .map(x => circle(x - 9, -64, 9, '#fff') + circle(x + 9, -44, 4, '#fff', 'opacity="0.7"'))
      .join('') +
    path('M0 -4C60 -4 54 40 0 60C-54 40 -60 -4 0 -4Z', DARK) +
    ellipse(-12, 10, 16, 6, '#fff', 'opacity="0.4"');
  // None of the four angles is 0, so a dog's head is tilted by at least 6 degrees, while a cat may
  // look almost straight ahead.
  return group(
    'translate(590 690)',
    body + group(`rotate(${random.pick([-11, -6, 7, 12])} 0 120)`, head),
  );
};
