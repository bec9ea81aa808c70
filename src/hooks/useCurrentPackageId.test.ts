/*
 * Checks that the choice follows a product and not its place while lists and preselections change.
 * The table renders one list after another, taps at most once, after the first, and compares the
 * products found at `currentPackageId`.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {MallInvoice} from '@/services/purchases/catalogue/records';
import {useCurrentPackageId} from './useCurrentPackageId';

type Case = {when: string; lists: string[]; tapped?: number; chosen: (string | undefined)[]};

const packagesOf = (skus: string) =>
  skus.split(' ').flatMap(sku => (sku ? [{invoice: {sku} as MallInvoice}] : []));

// In the last case 'month' is taken from place 1 and moves to place 2 when 'day' is put in front.
// Once it has gone, place 1 of 'day week' makes 'week' the choice.
test.each([
  {
    when: 'a tapped product keeps its card in a shorter list',
    lists: ['week month quarter', 'month quarter'],
    tapped: 1,
    chosen: ['month', 'month'],
  },
  {
    when: 'a tapped product that has gone leaves no choice, until it returns',
    lists: ['week month', 'month quarter', 'week month'],
    tapped: 0,
    chosen: ['week', undefined, 'week'],
  },
  {
    when: 'without a tap the preselected product stays, and another one follows when it has gone',
    lists: ['', 'week month', 'day week month', 'day week'],
    chosen: [undefined, 'month', 'month', 'week'],
  },
] as Case[])('$when', ({lists, tapped, chosen}) => {
  const {result, rerender} = renderHook(
    (packages: ReturnType<typeof packagesOf> | undefined) => useCurrentPackageId(packages),
    {initialProps: undefined},
  );
  const shown = lists.map((skus, turn) => {
    const packages = packagesOf(skus);
    rerender(packages);
    if (turn === 0 && tapped !== undefined) {
      act(() => result.current.setCurrentPackageId(tapped));
    }
    // A product that has gone has the place -1, which finds nothing in the array and reads as
    // undefined.
    return packages[result.current.currentPackageId]?.invoice.sku;
  });
  expect(shown).toEqual(chosen);
});

test('another preselection replaces the first one, but not what the member has chosen', () => {
  const packages = packagesOf('week month quarter');
  const {result, rerender} = renderHook(
    (initialId: number) => useCurrentPackageId(packages, initialId),
    {initialProps: 1},
  );
  rerender(2);
  expect(result.current.currentPackageId).toBe(2);
  act(() => result.current.setCurrentPackageId(0));
  // A tapped choice carries no `initialId`, so a changed preselection leaves it alone.
  rerender(1);
  expect(result.current.currentPackageId).toBe(0);
});
