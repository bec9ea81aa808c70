/*
 * Feeds the hook a series of lists, as a shop that reloads would, and compares the option selected
 * after each. `chosen` therefore holds one entry per list, and a tap can only fall on the first
 * list.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {MallInvoice} from '@/services/purchases/catalogue/records';
import {useProductChoice} from './useProductChoice';

type Option = {invoice: MallInvoice; shown: string};
type Case = {when: string; lists: Option[][]; tapped?: number; chosen: (string | undefined)[]};

/**
 * The text names the product and its place, so a card kept from an older list would show: 'month'
 * moves from place 1 to 0 in the first case.
 */
const listOf = (...skus: string[]): Option[] =>
  skus.map((sku, place) => ({invoice: {sku} as MallInvoice, shown: `${sku} at ${place}`}));

test.each([
  {
    when: 'a tapped product keeps its card in a shorter list',
    lists: [listOf('week', 'month', 'quarter'), listOf('month', 'quarter')],
    tapped: 1,
    chosen: ['month at 1', 'month at 0'],
  },
  {
    when: 'a tapped product that has gone leaves no choice, until it returns',
    lists: [listOf('week', 'month'), listOf('month', 'quarter'), listOf('week', 'month')],
    tapped: 0,
    chosen: ['week at 0', undefined, 'week at 0'],
  },
  {
    when: 'without a tap the first usual product stays, and a new one follows when it has gone',
    lists: [[], listOf('week', 'month'), listOf('day', 'week', 'month'), listOf('day', 'week')],
    chosen: [undefined, 'month at 1', 'month at 2', 'week at 1'],
  },
] as Case[])('$when', ({lists, tapped, chosen}) => {
  const {result, rerender} = renderHook((options: Option[] | undefined) =>
    useProductChoice(options),
  );
  // In the last case the empty list gives no choice, then place 1 gives 'month', which is found
  // again at 2. Once it has gone, place 1 gives 'week'.
  const shown = lists.map((options, turn) => {
    rerender(options);
    const option = turn === 0 && tapped !== undefined && options[tapped];
    if (option) {
      act(() => result.current.select(option));
    }
    return result.current.selected?.shown;
  });
  expect(shown).toEqual(chosen);
});
