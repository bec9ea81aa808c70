import {dotRow} from './dotRow';
import {distanceOf, restingPlace} from './positions';

const loop = {count: 4, isLoop: true};
const row = {count: 4, isLoop: false};

test.each([
  {when: 'a short, slow drag falls back', from: 1, at: 1.2, speed: 0, track: row, place: 1},
  {when: 'a third of a slide is enough', from: 1, at: 1.35, speed: 0, track: row, place: 2},
  {when: 'backwards too', from: 1, at: 0.65, speed: 0, track: row, place: 0},
  {when: 'a flick needs no way', from: 1, at: 1.05, speed: -900, track: row, place: 2},
  {when: 'a flick back takes a drag back', from: 1, at: 1.8, speed: 900, track: row, place: 1},
  {when: 'a row ends', from: 3, at: 3.2, speed: -900, track: row, place: 3},
  {when: 'a loop goes on before its start', from: 0, at: -0.4, speed: 0, track: loop, place: -1},
])('$when', ({from, at, speed, track, place}) => {
  expect(restingPlace(from, at, speed, track)).toBe(place);
});

test('of two slides in a loop the other one comes in from whichever side opens', () => {
  const pair = {count: 2, isLoop: true};
  expect([0.25, -0.25, 6.25].map(at => distanceOf(1, at, pair))).toEqual([0.75, -0.75, 0.75]);
});

const KINDS: Record<string, string> = {
  '6 1': 'A',
  '6 0.5': 'I',
  '3.75 0.5': 'M',
  '2.25 0.5': 'S',
  '2.5 0': '-',
};

test.each([
  [3, 4, 'IIIA'],
  [0, 7, 'AIIMS--'],
  [2, 7, 'IIAMS--'],
  [3, 7, 'MIIAMS-'],
  [4, 7, 'SMIIAMS'],
  [6, 7, 'SSSMIIA'],
])('on page %i of %i the dots are %s', (page, count, expected) => {
  const {dots} = dotRow(page, count, 1);
  expect(dots.map(({size, opacity}) => KINDS[`${size} ${opacity}`]).join('')).toBe(expected);
});
