import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {expect} from './harness';

/** A device that has had the hint which moves the feed on its first day. */
export const hintWasShown = {'feed.feed-animation-displayed': true};

export const cardOf = (page: Page, id: number | string) => page.getByTestId(`feed-card-${id}`);

export const restsOn = async (page: Page, id: number | string) => {
  // The first card takes the whole start of the application.
  await cardOf(page, id).waitFor();
  await expect.poll(async () => (await cardOf(page, id).boundingBox())?.y).toBe(0);
  // Nobody swipes a card that is still covered, and the page is busy below the cover.
  await expect(page.getByTestId('feed-loading')).toBeHidden();
};

/** The parameters of each event whose name ends so. */
export const sent = (server: StandIn, event: string) =>
  server.log
    .after()
    .filter(({path}) => path.startsWith('/redevu/') && path.endsWith(event))
    .map(({body}) => body);
