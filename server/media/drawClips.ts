/**
 * Makes the films in `clips/` anew: `npx tsx server/media/drawClips.ts`. Needs ffmpeg, which the
 * server itself does not.
 */
import {execFileSync} from 'node:child_process';
import {mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import sharp from 'sharp';
import type {Sitter} from './drawFigure';
import {drawCouple} from './drawPhoto';
import {SCENES, type Scene} from './scenes';

/**
 * Six seconds at 24 frames make 144 drawn pictures for the first film; the same number cuts both
 * films in `film`.
 */
const SECONDS = 6;
const RATE = 24;
const folder = mkdtempSync(join(tmpdir(), 'clips-'));

/**
 * `picture` is a filter graph that must name its result `[film]`. The sound is added as the last
 * input, so its index equals the number of `-i` words in `input`: one picture input gives `1:a`,
 * three give `3:a`. `-t` ends the film, as the generated sound has no end of its own.
 */
const film = (name: string, input: string[], picture: string, sound: string) => {
  const file = join(__dirname, 'clips', name);
  execFileSync('ffmpeg', [
    '-y',
    '-loglevel',
    'error',
    ...input,
    '-f',
    'lavfi',
    '-i',
    sound,
    '-filter_complex',
    picture,
    '-map',
    '[film]',
    '-map',
    `${input.filter(word => word === '-i').length}:a`,
    '-t',
    String(SECONDS),
    '-c:v',
    'libx264',
    '-profile:v',
    'main',
    '-pix_fmt',
    'yuv420p',
    '-crf',
    '27',
    '-preset',
    'veryslow',
    '-c:a',
    'aac',
    '-b:a',
    '48k',
    // The index comes first, so that a player can start before it has everything.
    '-movflags',
    '+faststart',
    `${file}.mp4`,
  ]);
  // The still is the first frame of the finished film, so this has to run second.
  execFileSync('ffmpeg', [
    '-y',
    '-loglevel',
    'error',
    '-i',
    `${file}.mp4`,
    '-frames:v',
    '1',
    '-q:v',
    '3',
    `${file}.jpg`,
  ]);
};

/** A boat on the evening sea; `turn` runs from 0 to 1, and the end meets the beginning. */
const evening = (turn: number) => {
  // With a whole number of `times` the value at 1 equals that at 0; a fraction would make the film
  // jump where it repeats. `shift` is a part of a full circle.
  const swing = (times: number, shift = 0) => Math.sin(2 * Math.PI * (turn * times + shift));
  // Steps of 47 within 210 scatter the 26 glints over different heights: index 4 lies at 748,
  // index 5 at 585. Lower ones are wider, about 35 at the top and up to 124 near the bottom.
  const glitter = Array.from({length: 26}, (_, index) => {
    const y = 560 + ((index * 47) % 210);
    const wide = 26 + ((y - 540) / 210) * 90;
    return `<rect x="${270 - wide / 2 + Math.sin(index * 9) * 50 + 12 * swing(1, index / 7)}" y="${y}" width="${wide}" height="4" rx="2" fill="#fff2c4" opacity="${0.35 + 0.3 * swing(2, index / 5)}"/>`;
  });
  const wave = (y: number, colour: string, shift: number) =>
    `<path d="M0 960V${y + 14 * swing(1, shift)}C140 ${y - 26 + 10 * swing(1, shift + 0.2)} 330 ${y + 34 + 12 * swing(1, shift + 0.4)} 540 ${y - 6 + 14 * swing(1, shift)}V960Z" fill="${colour}"/>`;
  // The wing tips go up and down six times in a turn, which is once a second.
  const bird = (x: number, y: number, shift: number) => {
    const lift = 9 * swing(6, shift);
    return `<path d="M${x - 16} ${y - lift}Q${x - 7} ${y - 6} ${x} ${y}Q${x + 7} ${y - 6} ${x + 16} ${y - lift}" stroke="#6b3d5c" stroke-width="3" fill="none" stroke-linecap="round"/>`;
  };
  // Later shapes cover earlier ones: the sea hides the lower edge of the sun and its glow. The
  // waves at 800 and 818 share a shift, so the pale one stays visible as a rim above the other.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="540" height="960"><defs>
<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#6a5a94"/><stop offset="0.55" stop-color="#f2967c"/><stop offset="1" stop-color="#fcd9a0"/></linearGradient>
<linearGradient id="sea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#e9a184"/><stop offset="1" stop-color="#6d6a9c"/></linearGradient></defs>
<rect width="540" height="545" fill="url(#sky)"/><circle cx="270" cy="470" r="${118 + 6 * swing(1)}" fill="#fff0c0" opacity="0.3"/><circle cx="270" cy="470" r="74" fill="#fff0c0"/>
${bird(120 + 26 * swing(1), 250, 0)}${bird(176 + 26 * swing(1), 214, 0.3)}${bird(420 - 18 * swing(1), 300, 0.6)}
<rect y="540" width="540" height="420" fill="url(#sea)"/>${glitter.join('')}
<g transform="translate(${388 + 20 * swing(1)} ${566 + 5 * swing(2)}) rotate(${3 * swing(2, 0.2)})"><path d="M4 -8V-118L66 -8Z" fill="#fff6e6"/><path d="M-4 -8V-92L-42 -8Z" fill="#fbdcc0"/><path d="M-56 0H74L52 24H-38Z" fill="#7a3f4f"/></g>
${wave(800, '#fff4e4', 0)}${wave(818, '#d9a381', 0)}${wave(880, '#c48d70', 0.5)}</svg>`;
};

/**
 * The filter graph of the second film joins exactly three shots by name, so another couple needs
 * another `xfade` there.
 */
const COUPLES: [Sitter, Sitter, Scene][] = [
  [{id: '101', gender: 'fem', age: 29}, {id: '121', gender: 'mal', age: 32}, SCENES.leaves],
  [{id: '123', gender: 'mal', age: 29}, {id: '133', gender: 'mal', age: 24}, SCENES.city],
  [{id: '118', gender: 'fem', age: 60}, {id: '140', gender: 'mal', age: 60}, SCENES.sunset],
];

const make = async () => {
  // `turn` stops at 143/144, since a frame at 1 would show the first picture twice.
  for (let frame = 0; frame < SECONDS * RATE; frame += 1) {
    const picture = sharp(Buffer.from(evening(frame / (SECONDS * RATE))));
    await picture
      .flatten()
      .png({compressionLevel: 1})
      .toFile(join(folder, `evening-${frame}.png`));
  }
  film(
    'evening',
    ['-framerate', String(RATE), '-i', join(folder, 'evening-%d.png')],
    '[0:v]null[film]',
    'anoisesrc=color=brown:amplitude=0.5,tremolo=f=0.17:d=0.8,lowpass=f=900',
  );

  const inputs: string[] = [];
  for (const [index, [left, right, scene]] of COUPLES.entries()) {
    const image = await drawCouple(left, right, scene);
    const file = join(folder, `couple-${index}.png`);
    writeFileSync(
      file,
      await sharp(image)
        .resize(960)
        .extract({left: 164, top: 0, width: 632, height: 800})
        .png()
        .toBuffer(),
    );
    inputs.push('-i', file);
  }
  // Enlarging 3.5 times first makes the zoom's whole-pixel steps too small to see as trembling.
  // Each shot lasts 64 frames, about 2.67 seconds.
  const shots = COUPLES.map(
    (_, index) =>
      `[${index}:v]scale=2212:2800,zoompan=z='1+0.0014*on':x='(iw-iw/zoom)/2':y='(ih-ih/zoom)/2':d=64:s=632x800:fps=${RATE}[s${index}]`,
  );
  // Each fade must end before its earlier shot does: the first runs from 1.9 to 2.4, within 2.67
  // seconds. The joined pair lasts 1.9 + 2.67 = 4.57, so the second may run from 3.9 to 4.4. The
  // whole would last 6.57 seconds and is cut to six.
  film(
    'stories',
    inputs,
    `${shots.join(';')};[s0][s1]xfade=duration=0.5:offset=1.9[a];[a][s2]xfade=duration=0.5:offset=3.9[film]`,
    "aevalsrc='0.07*(sin(2*PI*220*t)+sin(2*PI*277.2*t)+sin(2*PI*329.6*t))*(0.7+0.3*sin(PI*t))':s=44100",
  );
  // Both `film` calls block until ffmpeg is done, so nobody reads the pictures any more.
  rmSync(folder, {recursive: true});
};

make();
