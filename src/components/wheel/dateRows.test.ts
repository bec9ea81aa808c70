import {dateRows, turnDate} from './dateRows';

const LIMITS: [string, string] = ['1926-05-17', '2008-05-17'];

test('each wheel stands at its part of the date', () => {
  const {day, month, year} = dateRows('2000-02-29', ...LIMITS);
  expect([day, month, year].map(({rows, index}) => [rows[index], rows.length])).toEqual([
    ['29', 29],
    ['February', 12],
    ['2000', 83],
  ]);
});

test.each([
  {from: '2000-05-31', part: 'month' as const, index: 1, to: '2000-02-29'},
  {from: '2000-02-29', part: 'year' as const, index: 75, to: '2001-02-28'},
  {from: '2000-07-04', part: 'year' as const, index: 82, to: '2008-05-17'},
  {from: '2000-02-04', part: 'year' as const, index: 0, to: '1926-05-17'},
  {from: '2000-07-04', part: 'day' as const, index: 30, to: '2000-07-31'},
])('$from becomes $to', ({from, part, index, to}) => {
  expect(turnDate(from, part, index, LIMITS)).toBe(to);
});
