import {expect, type Locator, type Page} from '@playwright/test';

/** The browser's tab names the screen. */
export const expectScreen = (page: Page, name: string, options?: {timeout: number}) =>
  expect(page).toHaveTitle(`Orvel · ${name}`, options);

/** For a wait that includes loading and running a large script, on a machine that may be busy. */
export const LOADING = {timeout: 30_000};

type Navigation = {navigate: (name: string, params: object) => void};
type Fiber = {memoizedProps?: {navigation?: Navigation}; return?: Fiber};

/** Opens a route over the screen that `part` belongs to. */
export const openRouteOver = async (part: Locator, name: string, params: object) => {
  await part.evaluate(
    (element, wish) => {
      let fiber: Fiber | undefined = Object.entries(element).find(([key]) =>
        key.startsWith('__reactFiber'),
      )?.[1];
      while (fiber && !fiber.memoizedProps?.navigation?.navigate) {
        fiber = fiber.return;
      }
      fiber?.memoizedProps?.navigation?.navigate(wish.name, wish.params);
    },
    {name, params},
  );
  await expectScreen(part.page(), name);
};

/** Opens a route over the feed, as a service or a screen would that the journey is not about. */
export const openRoute = async (page: Page, name: string, params: object = {}) => {
  await expectScreen(page, 'Feed', LOADING);
  await openRouteOver(page.getByTestId('feed-title'), name, params);
};

/** A journey can come back to a button so fast that it counts as the second half of a double tap. */
export const outlastDoubleTap = (page: Page) => page.waitForTimeout(300);

/** A card or row that has just come to rest takes no press for a moment, so this one is repeated. */
export const pressAtRest = (target: Locator, opened: Locator) =>
  expect(async () => {
    if (!(await opened.isVisible())) {
      await target.click({timeout: 1000});
    }
    await expect(opened).toBeVisible({timeout: 1000});
  }).toPass();
