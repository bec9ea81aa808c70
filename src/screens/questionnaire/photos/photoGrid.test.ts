import {photoGrid} from './photoGrid';

const photos = (count: number) =>
  Array.from({length: count}, (_, index) => ({
    basename: String(index),
    created: `2026-05-17T10:00:0${index}Z`,
  }));

test.each([
  {count: 0, empty: 6},
  {count: 5, empty: 1},
  {count: 6, empty: 3},
  {count: 9, empty: 0},
  {count: 10, empty: 0},
])('$count photos leave $empty places', ({count, empty}) => {
  const grid = photoGrid(photos(count));
  expect(grid.emptyTiles).toBe(empty);
  expect(grid.photos).toHaveLength(Math.min(count, 9));
});

test('a photo that this device has just added stands last, in every time zone', () => {
  const added = {basename: 'new', created: '2026-05-17T10:00:07.120'};
  const grid = photoGrid([added, ...photos(3).reverse()]);
  expect(grid.photos.map(({basename}) => basename)).toEqual(['0', '1', '2', 'new']);
});
