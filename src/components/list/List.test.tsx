import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {StyleSheet, View} from 'react-native';
import {List} from '.';

const rows = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, index) => first + index);

const list = (data: number[], onEndReached: () => unknown) => (
  <List
    testID="list"
    data={data}
    keyExtractor={String}
    renderItem={() => <View />}
    onEndReached={onEndReached}
  />
);

const scrollTo = async (y: number) => {
  const event = {nativeEvent: {contentOffset: {x: 0, y}}};
  fireEvent(screen.getByTestId('list'), 'scrollBeginDrag', event);
  fireEvent.scroll(screen.getByTestId('list'), event);
  await act(() => jest.advanceTimersByTimeAsync(500));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the end is reached once for a page, whatever happens while that loads', async () => {
  const loadPage = jest.fn(() => new Promise(() => {}));
  render(list(rows(1, 20), loadPage));
  await scrollTo(100);
  expect(loadPage).not.toHaveBeenCalled();

  await scrollTo(1200);
  await scrollTo(100);
  await scrollTo(1200);
  screen.rerender(list(rows(2, 20), loadPage));
  await scrollTo(1100);
  expect(loadPage).toHaveBeenCalledTimes(1);

  screen.rerender(list(rows(2, 22), loadPage));
  await scrollTo(1300);
  expect(loadPage).toHaveBeenCalledTimes(2);
});

test('a page that failed is asked for again by the next scroll, and not by itself', async () => {
  const loadPage = jest.fn(() => Promise.reject(new Error('Offline')));
  render(list(rows(1, 20), loadPage));
  await scrollTo(1200);
  screen.rerender(list(rows(1, 20), loadPage));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(loadPage).toHaveBeenCalledTimes(1);

  await scrollTo(1200);
  expect(loadPage).toHaveBeenCalledTimes(2);
});

test.each(['ListHeaderComponent', 'ListFooterComponent', 'ListEmptyComponent'])(
  'the %s of an inverted list stands upright',
  part => {
    const parts = {[part]: <View testID="part" />};
    render(<List inverted data={[]} keyExtractor={String} renderItem={() => null} {...parts} />);
    let turns = 0;
    for (let view = screen.getByTestId('part').parent; view; view = view.parent) {
      if (typeof view.type === 'string' && StyleSheet.flatten(view.props.style)?.transform) {
        turns += 1;
      }
    }
    expect(turns).toBe(2);
  },
);
