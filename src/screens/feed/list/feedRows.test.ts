import {pageAfterChange} from './feedRows';

test.each([
  {when: 'members are added behind', page: 1, after: 'abcde', expected: 1},
  {when: 'a card above leaves', page: 2, after: 'acd', expected: 1},
  {when: 'the card itself leaves', page: 2, after: 'abd', expected: 2},
  {when: 'it leaves together with one above', page: 2, after: 'bd', expected: 1},
  {when: 'a suggestion comes', page: 2, after: 'sabcd', expected: 3},
  {when: 'a suggestion comes at the top', page: 0, after: 'sabcd', expected: 0},
  {when: 'a card leaves above the end card', page: 4, after: 'abd', expected: 3},
  {when: 'members take the place of the end card', page: 4, after: 'abcdef', expected: 4},
])('the page in view when $when', ({page, after, expected}) => {
  expect(pageAfterChange(page, [...'abcd'], [...after])).toBe(expected);
});
