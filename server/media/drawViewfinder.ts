/**
 * Makes the pictures that the browser's camera sees anew: `npx tsx server/media/drawViewfinder.ts`.
 */
import {mkdirSync} from 'node:fs';
import {join} from 'node:path';
import sharp from 'sharp';
import {drawFigure, type Sitter} from './drawFigure';
import {SCENES, type Scene} from './scenes';

const FOLDER = join(__dirname, '../../src/platform/camera/pictures');
const WIDTH = 1200;
const HEIGHT = 1600;

const save = async (name: string, content: string, blur = 0) => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="900" height="1200">${content}</svg>`;
  const picture = sharp(Buffer.from(svg));
  await (blur ? picture.blur(blur) : picture)
    .webp({quality: 82, alphaQuality: 90})
    .toFile(join(FOLDER, `${name}.webp`));
};

/** Somebody before a background, each a picture of its own, so that they can move. */
const draw = async (name: string, sitter: Sitter, outfit: number, {background, blur}: Scene) => {
  const pose = {x: WIDTH / 2, y: 720, scale: 4.4};
  await save(`${name}-open`, drawFigure(sitter, outfit, pose, true));
  await save(`${name}-closed`, drawFigure(sitter, outfit, pose, false));
  await save(`${name}-scene`, background(), blur * 0.75);
};

mkdirSync(FOLDER, {recursive: true});
draw('front', {id: '120', gender: 'fem', age: 29}, 1, SCENES.greenRoom);
draw('back', {id: '122', gender: 'mal', age: 31}, 1, SCENES.park);
