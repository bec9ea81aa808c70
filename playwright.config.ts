import {defineConfig} from '@playwright/test';

/** Journeys in a browser. `npm test` builds the application first. */
export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.journey.ts',
  globalSetup: './scripts/lib/prepareBrowser.mjs',
  fullyParallel: true,
  workers: process.env.CI ? 3 : '50%',
  // A shared machine may stall; the report names a journey that needed another try as flaky.
  retries: process.env.CI ? 2 : 0,
  timeout: 120_000,
  expect: {timeout: 20_000},
  reporter: [['list'], ['json', {outputFile: '.cache/journeys.json'}]],
  outputDir: '.cache/journeys',
  use: {
    viewport: {width: 390, height: 844},
    hasTouch: true,
    locale: 'en-US',
    // Screens stand where they are at once.
    contextOptions: {reducedMotion: 'reduce'},
    timezoneId: 'America/Los_Angeles',
    trace: 'retain-on-failure',
    launchOptions: {executablePath: process.env.ORVEL_BROWSER},
  },
});
