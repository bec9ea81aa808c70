// Makes the two films of the start screens. It needs ffmpeg with libx264; the results are committed,
// so that building the application needs neither.
import {spawn} from 'node:child_process';
import {once} from 'node:events';
import {fileURLToPath} from 'node:url';
import {Resvg} from '@resvg/resvg-js';
import {rabbitHole, situationship} from './sources/films.mjs';

const [width, height, rate] = [720, 1560, 25];

const films = [
  {file: 'onboarding_video', draw: rabbitHole, seconds: 10},
  {file: 'students_onboarding_video_situationship', draw: situationship, seconds: 8},
];

for (const {file, draw, seconds} of films) {
  const target = new URL(`../src/resources/assets/videos/${file}.mp4`, import.meta.url);
  const encoder = spawn(
    'ffmpeg',
    [
      ...['-v', 'error', '-y', '-f', 'rawvideo', '-pix_fmt', 'rgba', '-s', `${width}x${height}`, '-r', `${rate}`, '-i', '-'],
      ...['-an', '-c:v', 'libx264', '-preset', 'veryslow', '-tune', 'animation', '-crf', '27', '-pix_fmt', 'yuv420p'],
      ...['-movflags', '+faststart', fileURLToPath(target)],
    ],
    {stdio: ['pipe', 'inherit', 'inherit']},
  );
  for (let frame = 0; frame < seconds * rate; frame += 1) {
    const {svg} = draw(frame / (seconds * rate));
    const image = new Resvg(svg.replace('<svg ', '<svg preserveAspectRatio="xMidYMid slice" ').replace(/width="375" height="812"/, `width="${width}" height="${height}"`)).render();
    if (!encoder.stdin.write(image.pixels)) {
      await once(encoder.stdin, 'drain');
    }
  }
  encoder.stdin.end();
  await once(encoder, 'close');
}
