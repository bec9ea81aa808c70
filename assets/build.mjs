// Draws the application's pictures, animations and videos from assets/sources into
// src/resources/assets. `node assets/build.mjs [part of a name]` draws only what has it in its name.
import {mkdir, readFile, writeFile} from 'node:fs/promises';
import {dirname} from 'node:path';
import {Resvg} from '@resvg/resvg-js';
import sharp from 'sharp';
import {animations, shared} from './sources/animations/index.mjs';
import {favicon, launcher} from './sources/launcher.mjs';
import {pictures} from './sources/pictures/index.mjs';

const wanted = process.argv[2] ?? '';
const target = name => new URL(`../src/resources/assets/${name}`, import.meta.url);
const densities = [
  {suffix: '', scale: 1},
  {suffix: '@3x', scale: 3},
];

/** Flat shapes stay smallest and sharp without loss; soft gradients do not. */
async function encode(png, extension) {
  const image = sharp(png);
  if (extension === 'png') {
    return image.png({compressionLevel: 9, effort: 10}).toBuffer();
  }
  const exact = await image.webp({lossless: true, effort: 5}).toBuffer();
  if (exact.length < 12_000) {
    return exact;
  }
  const close = await image.webp({quality: 88, alphaQuality: 90, effort: 5, smartSubsample: true}).toBuffer();
  return close.length < exact.length * 0.75 ? close : exact;
}

async function draw(file, picture) {
  const [, name, extension] = file.match(/^(.*)\.(\w+)$/);
  for (const {suffix, scale} of densities) {
    const png = new Resvg(picture.svg, {fitTo: {mode: 'zoom', value: scale}}).render().asPng();
    const place = target(`${name}${suffix}.${extension}`);
    await mkdir(dirname(place.pathname), {recursive: true});
    await writeFile(place, await encode(png, extension));
  }
}

const linesOf = async (module, pattern) => {
  const text = await readFile(new URL(`../src/resources/${module}.ts`, import.meta.url), 'utf8');
  return [...text.matchAll(pattern)];
};
const nameOf = file => file.replace(/\.\w+$/, '');

/** What a table names must have been drawn, and nothing else. */
function compare(named, drawn) {
  const missing = named.filter(name => !drawn.includes(name));
  const unused = drawn.filter(name => !named.includes(name));
  if (missing.length || unused.length) {
    console.error('Not drawn:', missing, '\nIn no table:', unused);
    process.exit(1);
  }
}

const picturesOf = async module => (await linesOf(module, /require\('\.\/assets\/([^']+)'\)/g)).map(([, file]) => file);
const files = [...(await picturesOf('images')), ...(await picturesOf('startImages'))];
compare(files.map(nameOf), Object.keys(pictures));
const documents = await linesOf('animations', /(\w+): \(\) =>\s*import\('\.\/assets\/(animations\/[^']+)'\)/g);
// The logo plays on the first screen: it has a module of its own and brings its parts along.
const {logoAnimation: logo, ...others} = animations;
compare(documents.map(([, key]) => key), Object.keys(others));

await mkdir(target('animations'), {recursive: true});
for (const [, key, file] of documents) {
  await writeFile(target(file), JSON.stringify(animations[key]));
}
await writeFile(target('animations/shared.json'), JSON.stringify(shared));
const withParts = names => names.flatMap(name => [shared[name], ...withParts(shared[name].uses)]);
const assets = [...new Set(withParts(logo.assets))].map(({id, layers}) => ({id, layers}));
await writeFile(target('animations/logo.json'), JSON.stringify({...logo, assets}));

const exactPng = ({svg}) => encode(new Resvg(svg).render().asPng(), 'png');
await mkdir(new URL('launcher/', import.meta.url), {recursive: true});
for (const [name, icon] of Object.entries(launcher)) {
  await writeFile(new URL(`launcher/${name}.png`, import.meta.url), await exactPng(icon));
}
await writeFile(new URL('../public/favicon.png', import.meta.url), await exactPng(favicon));

const queue = files.filter(file => file.includes(wanted));
await Promise.all(
  Array.from({length: 4}, async () => {
    for (let file = queue.pop(); file; file = queue.pop()) {
      await draw(file, pictures[nameOf(file)]);
    }
  }),
);
