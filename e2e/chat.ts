import type {Browser, Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {write} from './chatInput';
import {expect} from './harness';
import {LOADING, openRoute} from './screens';
import {secondPhone} from './secondPhone';

export const logOf = (page: Page) => page.getByTestId('chat-log').last();

/** Opens a chat over the feed and waits until it stands still. */
export const openChat = async (page: Page, id: string, params: object = {}) => {
  await openRoute(page, 'Chat', {id, ...params});
  await expect(logOf(page)).toBeVisible(LOADING);
  await logOf(page).scrollIntoViewIfNeeded();
};

/** Sends a text and waits until it stands in the log. */
export const say = async (page: Page, text: string) => {
  await write(page, text);
  await expect(logOf(page).getByText(text, {exact: true})).toBeVisible();
};

/** A second browser, in which Ben has his chat with Anna open on an iPhone. */
export const bensPhone = async (browser: Browser, server: StandIn) => {
  const ben = await secondPhone(browser, server, '12');
  await openChat(ben, '9');
  return ben;
};
