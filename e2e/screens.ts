import {expect, type Page} from '@playwright/test';

/** The browser's tab names the screen. */
export const expectScreen = (page: Page, name: string) =>
  expect(page).toHaveTitle(`Orvel · ${name}`);

type Route = {name?: string; params?: Record<string, unknown>};
type Fiber = {memoizedProps?: {route?: Route}; return?: Fiber};

/**
 * Plays a screen that is still a placeholder: gives what it was opened with, after calling the
 * parameter `callback` so many times.
 */
export const playScreen = async (page: Page, name: string, callback = '', times = 1) => {
  await expectScreen(page, name);
  return page.getByText(name, {exact: true}).evaluate(
    (element, wish) => {
      let fiber: Fiber | undefined = Object.entries(element).find(([key]) =>
        key.startsWith('__reactFiber'),
      )?.[1];
      while (fiber && fiber.memoizedProps?.route?.name !== wish.name) {
        fiber = fiber.return;
      }
      const params = fiber?.memoizedProps?.route?.params ?? {};
      for (let count = 0; wish.callback && count < wish.times; count += 1) {
        (params[wish.callback] as () => void)();
      }
      return JSON.parse(JSON.stringify(params));
    },
    {name, callback, times},
  );
};
