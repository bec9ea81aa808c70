import {spawnSync} from 'node:child_process';
import {existsSync, mkdirSync, readFileSync, rmSync} from 'node:fs';
import {buildShowcase, buildSite, fail, install, run} from './lib/prepare.mjs';

/** Parts of the test files' paths; without any, everything runs. */
const names = process.argv.slice(2);

/** A runner that dies leaves no report, and must not be credited with an earlier one. */
const reportOf = (file, runTests) => {
  rmSync(file, {force: true});
  const isGood = runTests();
  return {isGood, report: existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined};
};

const runUnitTests = () => {
  const file = '.cache/unit.json';
  const args = ['jest', ...names, '--passWithNoTests', '--json', `--outputFile=${file}`];
  const {isGood, report} = reportOf(file, () =>
    run('npx', args, {stdio: ['ignore', 'ignore', 'inherit']}),
  );
  return {
    isGood,
    passed: report?.numPassedTests ?? 0,
    failed: (report?.numFailedTests ?? 0) + (report?.numRuntimeErrorTestSuites ?? 0),
  };
};

const hasJourneys = () => {
  const args = [
    'playwright',
    'test',
    ...names,
    '--list',
    '--pass-with-no-tests',
    '--reporter=list',
  ];
  const {status, stdout} = spawnSync('npx', args, {encoding: 'utf8'});
  // A file that cannot be read is for the run to report.
  return status !== 0 || !stdout.includes('Total: 0 tests');
};

const runJourneys = async () => {
  await buildSite();
  await buildShowcase();
  const {isGood, report} = reportOf('.cache/journeys.json', () =>
    run('npx', ['playwright', 'test', ...names]),
  );
  const {expected = 0, flaky = 0, unexpected = 0} = report?.stats ?? {};
  return {isGood, passed: expected + flaky, failed: unexpected};
};

install();
mkdirSync('.cache', {recursive: true});
const runs = [runUnitTests()];
if (names.length === 0 || hasJourneys()) {
  runs.push(await runJourneys());
}

const passed = runs.reduce((sum, each) => sum + each.passed, 0);
// A run that broke off outside any test counts as one failure.
const failed = runs.reduce((sum, each) => sum + (each.isGood ? 0 : each.failed || 1), 0);
if (passed + failed === 0) {
  fail(`No test file has "${names.join('" or "')}" in its path.`);
}
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
