/*
 * Times the way from a press on a step's button to the first drawn frame of the next question, and
 * reports the usual and the slowest step. Each round opens the bare page to learn the speed of the
 * machine, then takes a new member through STEPS in a browser context of its own. The watcher has
 * to be set after the options are selected and before the button is pressed, because it takes the
 * first click it sees as the start. The goal depends on the bare times, so it is worked out after
 * the last round.
 */
import {chromium, type Page} from '@playwright/test';
import {expectStep, newcomer, press, select} from '../e2e/questionnaire';
import * as quiz from '../e2e/questionnaireSteps';
import {skipPopups} from '../e2e/skipPopups';
import {median, report} from './measure';
import {openBare} from './openTimed';
import {serveBoth} from './serveBoth';

const ROUNDS = 5;
/** How long a button waits for a second press. */
const BUTTON_WAIT = 300;
const TWO_FRAMES = 32;
/** The goal of a machine that is too slow for two frames: this share of a bare application's start. */
const SHARE_OF_BARE = 0.4;
/** An account needs these; their time has a request in it. */
const SAVED_FIRST: quiz.Step[] = [quiz.NAME, quiz.BIRTHDAY, quiz.HEIGHT];

/**
 * The order must be that of the application: a press waits for the title of the entry that
 * follows, and the last one for the selfie.
 */
const STEPS: quiz.Step[] = [
  quiz.NAME,
  quiz.BIRTHDAY,
  {...quiz.GENDER, options: ['Woman']},
  ...quiz.WOMAN_INTRODUCTION,
  {...quiz.ORIENTATION, options: ['Lesbian']},
  {...quiz.PARTNER, options: ["I'm Single"]},
  {...quiz.LOOKING_FOR, options: ['Anyone']},
  {...quiz.IDENTITY, options: ['Asexual']},
  {...quiz.PREFERENCE, options: ['Monoamorous']},
  {...quiz.LIFESTYLE, options: ['Touch Lover']},
  quiz.HEIGHT,
  {...quiz.WISHES, button: 'Skip'},
];

type Watched = {untilDrawn?: Promise<number>};

/** From the next press to the first frame with that title. */
const watchPress = (page: Page, title: string) =>
  page.evaluate(awaited => {
    // A live collection: headings added after the press appear in it without a new query.
    const titles = document.getElementsByTagName('h1');
    (window as Watched).untilDrawn = new Promise(resolve => {
      // Capturing runs this before the button's own handlers, so their work is in the time. With
      // once, later clicks do not start it again.
      document.addEventListener(
        'click',
        () => {
          const start = performance.now();
          const observer = new MutationObserver(() => {
            if (
              Array.from(titles).some(
                ({textContent}) => textContent?.replace(/\s+/g, ' ') === awaited,
              )
            ) {
              observer.disconnect();
              // A message that is sent before a frame arrives when the frame has been drawn.
              requestAnimationFrame(() => {
                const {port1, port2} = new MessageChannel();
                port1.onmessage = () => resolve(performance.now() - start);
                port2.postMessage(undefined);
              });
            }
          });
          observer.observe(document.body, {childList: true, subtree: true, characterData: true});
        },
        {capture: true, once: true},
      );
    });
  }, title);

const main = async () => {
  const {orvel: server, bare, close} = await serveBoth();
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  const times = STEPS.map((): number[] => []);
  const bareTimes: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    bareTimes.push((await openBare(browser, bare.url)).time);
    const {token} = server.control.member(newcomer);
    const context = await browser.newContext({viewport: {width: 390, height: 844}});
    const page = await context.newPage();
    await skipPopups(page);
    await page.addInitScript(
      session => localStorage.setItem('secure.session', session),
      JSON.stringify({username: 'user-token', password: token}),
    );
    await page.goto(server.url);
    for (const [place, step] of STEPS.entries()) {
      await expectStep(page, step);
      await select(page, step);
      await watchPress(page, STEPS[place + 1]?.title ?? quiz.SELFIE.title);
      await press(page, step.button ?? 'Next');
      const drawn = await page.evaluate(() => (window as Watched).untilDrawn);
      // The wait is no work of the application: 340 ms from click to frame count as 40.
      times[place]?.push((drawn ?? Number.NaN) - BUTTON_WAIT);
    }
    await context.close();
  }
  await browser.close();
  await close();

  // With a bare start of 50 ms the share is 20, so the goal stays at 32; with 200 ms it rises to
  // 80.
  const goal = Math.max(TWO_FRAMES, Math.round(median(bareTimes) * SHARE_OF_BARE));
  const results = STEPS.map((step, place) => ({...step, time: median(times[place] ?? [])}));
  // By title, since results holds spread copies, which are not the same objects as those in
  // SAVED_FIRST.
  const isSavedFirst = ({title}: quiz.Step) => SAVED_FIRST.some(step => step.title === title);
  const slowestOf = (steps: typeof results) => Math.max(...steps.map(({time}) => time));
  report('Next to the next question, usually', median(results.map(({time}) => time)), 'ms', goal);
  report(
    'Next to the next question, the slowest',
    slowestOf(results.filter(step => !isSavedFirst(step))),
    'ms',
    goal,
  );
  // Without a goal this line is shown but cannot fail the run.
  report(
    'Next to the next question, the slowest that the server has to save first',
    slowestOf(results.filter(isSavedFirst)),
    'ms',
  );
  if (process.env.DETAILS) {
    STEPS.forEach(({title}, place) => console.log(title, times[place]?.map(Math.round).join(' ')));
  }
};

main();
