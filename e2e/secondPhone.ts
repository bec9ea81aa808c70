import type {Browser} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {skipPopups} from './skipPopups';

/** Another browser, with ordinary motion, in which a member is signed in. */
export const secondPhone = async (
  browser: Browser,
  server: StandIn,
  memberId: string,
  platform = 'ios',
) => {
  const phone = await browser.newContext({
    viewport: {width: 390, height: 844},
    reducedMotion: 'no-preference',
  });
  const session = JSON.stringify({
    username: 'user-token',
    password: server.world.sessions.open(memberId),
  });
  await phone.addInitScript(value => localStorage.setItem('secure.session', value), session);
  const page = await phone.newPage();
  await skipPopups(page);
  await page.goto(`${server.url}/?platform=${platform}`);
  return page;
};
