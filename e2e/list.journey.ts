/*
 * Journeys for the list on its showcase page, run with wheel, touch and keyboard so that each way
 * of scrolling meets the same rules. Plain and inverted lists share their tests through a
 * direction of 1 or -1. The page prints its own view of things as "Visible" and "Ends" texts,
 * which are compared with where the rows really are.
 */
import type {Page} from '@playwright/test';
import {swipe} from './gestures';
import {expect, test} from './harness';

test.use({site: 'showcase'});

const MIDDLE = {x: 195, y: 450};
/**
 * Milliseconds after which a scroll is taken to have come to rest. visibleRows waits twice as
 * long, 800.
 */
const AT_REST = 400;

/** Each moves the content by a good way: towards the bottom of the page for 1, the top for -1. */
const hands = {
  wheel: async (page: Page, way: number) => {
    await page.mouse.move(MIDDLE.x, MIDDLE.y);
    await page.mouse.wheel(0, way * 360);
  },
  // The finger goes against the content: for 1 it starts at 450 + 280 = 730 and ends at 170.
  touch: (page: Page, way: number) =>
    swipe(page, {...MIDDLE, y: MIDDLE.y + way * 280}, {...MIDDLE, y: MIDDLE.y - way * 280}),
  keyboard: (page: Page, way: number) =>
    page.getByTestId('list').press(way > 0 ? 'PageDown' : 'PageUp'),
};

const row = (page: Page, number: number) => page.getByTestId(`row-${number}`);
const topOf = async (page: Page, number: number) => (await row(page, number).boundingBox())?.y;
const press = (page: Page, title: string) => page.getByText(title, {exact: true}).click();

const visibleRows = async (page: Page) => {
  await page.waitForTimeout(AT_REST * 2);
  const text = await page.getByText(/^Visible/).innerText();
  // A missing number becomes NaN, which fails the comparisons instead of passing as row 0.
  const [first = NaN, last = NaN] = (text.match(/-?\d+/g) ?? []).map(Number);
  return {first, last};
};

test.beforeEach(({open}) => open({path: '/?showcase=List'}));

for (const [hand, scroll] of Object.entries(hands)) {
  for (const [form, onwards] of [
    ['plain', 1],
    ['inverted', -1],
  ] as const) {
    test(`${form}, by ${hand}: few rows of 10,000 are drawn, and a new one moves none that is read`, async ({
      page,
    }) => {
      await press(page, form);
      await press(page, 'New row');
      await expect(row(page, 0)).toBeInViewport({ratio: 1});

      for (let times = 0; times < 4; times += 1) {
        await scroll(page, onwards);
        await page.waitForTimeout(AT_REST);
      }
      // Repeated until the list is at rest: both outer rows are in view, and a second reading 800
      // ms later gives the same numbers.
      await expect(async () => {
        const {first, last} = await visibleRows(page);
        expect(first).toBeGreaterThan(10);
        await expect(row(page, first)).toBeInViewport({timeout: 100});
        await expect(row(page, last)).toBeInViewport({timeout: 100});
        expect(await visibleRows(page)).toEqual({first, last});
      }).toPass();
      expect(await page.getByTestId(/^row-/).count()).toBeLessThan(50);

      const {first} = await visibleRows(page);
      // Two rows past the first, so that the measured row is not one cut off at the edge.
      const before = await topOf(page, first + 2);
      await press(page, 'New row');
      await expect.poll(async () => (await visibleRows(page)).first).toBe(first);
      // Zero digits allow less than half a pixel of difference. A row without a box gives NaN and
      // fails.
      expect(await topOf(page, first + 2)).toBeCloseTo(before ?? NaN, 0);
    });

    test(`${form}, by ${hand}: the end is reached once for a page`, async ({page}) => {
      await press(page, form);
      await press(page, '10000 rows');
      // Scrolls on without a pause between tries until the count has left 0.
      await expect(async () => {
        await scroll(page, onwards);
        await expect(page.getByText('Ends: 0')).toBeHidden({timeout: AT_REST});
      }).toPass({intervals: [0]});
      await press(page, 'New row');
      // Called for its wait alone, which gives a wrong second "end" the time to show.
      await visibleRows(page);
      await expect(page.getByText('Ends: 1')).toBeVisible();
    });
  }

  test(`pages, by ${hand}: one page for a scroll, and a pull at the top refreshes`, async ({
    page,
  }) => {
    await press(page, 'pages');
    // Where row 1 rests is the mark for all steps: a scroll must bring exactly the next page
    // there. The last pull, at the top, brings a new row 0.
    const top = await topOf(page, 1);
    for (const [way, shown] of [
      [1, 2],
      [1, 3],
      [-1, 2],
      [-1, 1],
      [-1, 0],
    ] as const) {
      await scroll(page, way);
      await expect.poll(() => topOf(page, shown)).toBe(top);
      await page.waitForTimeout(AT_REST);
    }
  });
}
