import {readFileSync} from 'node:fs';
import {at} from './paint.mjs';

const {icons} = JSON.parse(
  readFileSync(new URL('../../node_modules/@iconify-json/fluent-emoji-flat/icons.json', import.meta.url)),
);
let uses = 0;

/** A coloured thing of Fluent Emoji about its middle. Ids inside it are made its own. */
export const emoji = (name, x, y, size, {turn = 0, flip = false, opacity} = {}) => {
  uses += 1;
  const body = icons[name].body
    .replaceAll(/id="([^"]+)"/g, `id="e${uses}$1"`)
    .replaceAll(/url\(#([^)]+)\)/g, `url(#e${uses}$1)`)
    .replaceAll(/href="#([^"]+)"/g, `href="#e${uses}$1"`);
  return at(x, y, at(-16, -16, body), {scale: size / 32, turn, flip, opacity});
};
