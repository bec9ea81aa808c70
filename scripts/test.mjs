import {mkdirSync, readFileSync} from 'node:fs';
import {buildSite, install, run} from './lib/prepare.mjs';

install();
const {findBrowser} = await import('./lib/browser.mjs');
const browser = await findBrowser();
await buildSite();
mkdirSync('.cache', {recursive: true});

const unit = run('npx', ['jest', '--json', '--outputFile=.cache/unit.json'], {
  stdio: ['ignore', 'ignore', 'inherit'],
});
const journeys = run('npx', ['playwright', 'test'], {
  env: {...process.env, ORVEL_BROWSER: browser},
});

const read = file => JSON.parse(readFileSync(file, 'utf8'));
const {numPassedTests, numFailedTests, numFailedTestSuites} = read('.cache/unit.json');
const {expected, flaky, unexpected} = read('.cache/journeys.json').stats;
const failed = Math.max(numFailedTests, numFailedTestSuites) + unexpected;
console.log(`${numPassedTests + expected + flaky} passed, ${failed} failed`);
process.exit(unit && journeys ? 0 : 1);
