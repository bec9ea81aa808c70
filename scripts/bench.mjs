/*
 * Builds the site and two bare bundles, then runs the benches one after another. The browser is
 * prepared early because it is named in the environment, which the benches inherit.
 */
import {mkdirSync, readdirSync} from 'node:fs';
import {expo} from './lib/expo.mjs';
import {buildSite, fail, install, packScripts, run} from './lib/prepare.mjs';
import prepareBrowser from './lib/prepareBrowser.mjs';

install();
await prepareBrowser();
await buildSite();
mkdirSync('dist/bare', {recursive: true});
for (const name of ['index', 'list']) {
  const bare = [
    '--entry-file',
    `bench/bare/${name}.tsx`,
    '--bundle-output',
    `dist/bare/${name}.js`,
  ];
  if (!expo('export:embed', '--platform', 'web', '--dev', 'false', '--minify', 'true', ...bare)) {
    fail('The bare application could not be built.');
  }
}
packScripts('dist/bare');

const wanted = process.argv[2] ?? '';
const benches = readdirSync('bench').filter(
  name => name.endsWith('.bench.ts') && name.includes(wanted),
);
/**
 * Runs every chosen bench even after one fails; a single failure still makes the exit code 1.
 */
const results = benches.map(name => run('npx', ['tsx', `bench/${name}`]));
process.exit(results.every(Boolean) ? 0 : 1);
