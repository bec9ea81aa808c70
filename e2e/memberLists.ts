import {expect, type Locator, type Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {swipe} from './gestures';

export const stored = {'feed.feed-animation-displayed': true};

export const goToTab = (
  page: Page,
  tab: 'feed' | 'likes' | 'profile-visitors' | 'chats' | 'account',
) => page.getByTestId(`${tab}-screen-tab`).click();

export const badgeOf = (page: Page, tab: 'likes' | 'profile-visitors') =>
  page.getByTestId(`${tab}-screen-tab`).getByTestId('badge').first();

export const button = (within: Locator | Page, name: string) =>
  within.getByRole('button', {name, exact: true});

export const pullToRefresh = (page: Page) => swipe(page, {x: 10, y: 250}, {x: 10, y: 500});

/** The bodies of the requests that marked likes or visits as read. */
export const readMarks = (server: StandIn) =>
  server.log
    .after()
    .flatMap(({method, path, body}) =>
      method === 'PUT' && path.includes('/events/') ? [body] : [],
    );

/** The queries of the pages that were asked for. */
export const pagesAsked = (server: StandIn, type: 'like.user' | 'user.examined') =>
  server.log
    .after()
    .flatMap(({path, query}) =>
      path.endsWith('/events') && String(query?.types).includes(type) && query?.omit ? [query] : [],
    );

/** Scrolls as a member does, until `target` is in view. */
export const scrollDownTo = async (page: Page, target: Locator) => {
  await page.mouse.move(10, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 100_000);
    // Longer than a page takes: the next scroll would ask again, and hide a failure before it is seen.
    await expect(target).toBeInViewport({timeout: 2000});
  }).toPass({intervals: [200], timeout: 60_000});
};
