import {buttonLookAt, isDecided, MAX_MOVE_OFFSET} from './swipeRules';

test.each([
  {offset: MAX_MOVE_OFFSET, velocity: 1000, decides: false},
  {offset: -MAX_MOVE_OFFSET - 1, velocity: 0, decides: true},
  {offset: 12, velocity: -1001, decides: true},
])('a release at $offset with speed $velocity decides: $decides', ({offset, velocity, decides}) => {
  expect(isDecided(offset, velocity)).toBe(decides);
});

test.each([320, 350, 390])('the button of the other side fades on a phone %i wide', width => {
  expect(buttonLookAt(0, width)).toEqual({scale: 1, opacity: 1});
  expect(buttonLookAt(-20, width)).toEqual({scale: 1, opacity: 0});
  expect(buttonLookAt(width, width)).toEqual({scale: 1.3, opacity: 1});
});
