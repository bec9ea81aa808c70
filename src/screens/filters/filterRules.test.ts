/*
 * Checks the rules behind the filter screens by calling their functions directly, without
 * rendering anything. The cases cover slider touches, height bounds and texts, the texts of the
 * overview rows, and the remembering and searching of cities.
 */
import {builtInFiltersConfig} from '@/stores/filters/builtInFiltersConfig';
import {heightRangeText, withBound} from './height/heightRange';
import {searchCities, withRecentCity} from './location/recentCities';
import {chosenTexts, locationText} from './overview/rowTexts';
import {shownOptions} from './select/shownOptions';
import {createSliderTouch} from './slider/sliderMoves';

/**
 * The country stands only in the formatted name, which is why a search for "SPAIN" shows that this
 * name is the one searched.
 */
const city = (name: string, country = 'Spain') => ({
  city: name,
  formattedCity: `${name}, ${country}`,
});
const names = (cities: {city: string}[]) => cities.map(entry => entry.city).join(' ');

// The thumbs start at 30 and `high`. In the first case the thumb at 30 is taken at 32, so the 2
// between them is kept and a finger at 37 gives 35. With both thumbs at 30 the direction picks
// one: 29 to 39 lifts the upper by 10.
test.each([
  {when: 'a thumb taken at its edge does not jump', from: 32, to: 37, range: [35, 50]},
  {when: 'a tap on the rail brings the nearer thumb', from: 70, to: 70, range: [30, 70]},
  {when: 'a thumb stops at the other one', from: 30, to: 75, range: [50, 50]},
  {when: 'and at the end', from: 30, to: -5, range: [18, 50]},
  {when: 'of two at one place the upper goes up', high: 30, from: 29, to: 39, range: [30, 40]},
  {when: 'and the lower goes down', high: 30, from: 31, to: 26, range: [25, 30]},
])('$when', ({high = 50, from, to, range}) => {
  const scale = {min: 18, max: 80, step: 1, disableRange: false};
  const touch = createSliderTouch();
  touch.begin(from);
  touch.take({low: 30, high}, to, 3, scale);
  touch.move(to, scale);
  expect(touch.release()).toEqual({low: range[0], high: range[1]});
  // A touch yields its range once; a second release without a new touch has nothing to give.
  expect(touch.release()).toBeUndefined();
});

test('a height that passes the other bound takes it along', () => {
  expect(withBound({min: 150, max: 190}, 'min', 200)).toEqual({min: 200, max: 200});
  expect(withBound({min: 150, max: 190}, 'max', 140)).toEqual({min: 140, max: 140});
  expect(withBound({min: 150, max: 190}, 'max', 160)).toEqual({min: 150, max: 160});
});

// A missing bound takes its limit, so a lone minimum of 150 reads up to 240. Zeros count as given
// and leave the text empty.
test.each([
  [undefined, 'cm', 'Any'],
  [{min: 150}, 'cm', '150 - 240'],
  [{min: 0, max: 0}, 'cm', ''],
  [{min: 152, max: 182}, 'inch', `5'0" - 6'0"`],
] as const)('the height %j in %s reads "%s"', (range, unit, text) => {
  expect(heightRangeText(range, unit)).toBe(text);
});

test('a row names the choice; in white-listing mode eleven options are all', () => {
  const all = shownOptions(builtInFiltersConfig, 'looking-for', false);
  const tame = shownOptions(builtInFiltersConfig, 'looking-for', true);
  const eleven = tame.map(({id}) => id);
  // The texts follow the order of the options, not of the choice, and an unknown id is dropped.
  expect(chosenTexts(all, ['man', 'unknown', 'woman'])).toEqual(['Woman', 'Man']);
  expect(chosenTexts(all, eleven)).toHaveLength(11);
  expect(chosenTexts(tame, eleven)).toEqual(['All']);
  expect(chosenTexts(all)).toEqual(['All']);
  expect(locationText({virtualLocation: 'current', locationFormatted: 'Vigo'})).toBe(
    'People Nearby',
  );
  expect(locationText({virtualLocation: 'Vigo'})).toBe('Vigo');
});

test('five cities are remembered, the last chosen first', () => {
  // Without "current" and "virtual", which are no cities, A to E remain. A new F pushes E out,
  // while D only moves to the front.
  const recent = ['A', 'current', 'B', 'C', 'virtual', 'D', 'E'].map(name => city(name));
  expect(names(withRecentCity(recent, city('F')))).toBe('F A B C D');
  expect(names(withRecentCity(recent, city('D')))).toBe('D A B C E');
});

// One letter is too short for a search and returns the first list. The space in "lu " is not
// trimmed, so nothing matches.
test.each([
  ['v', 'Vigo'],
  ['SPAIN', 'Vigo Lugo'],
  ['lu', 'Lugo Lund'],
  ['lu ', ''],
])('the text "%s" finds "%s"', (text, found) => {
  const others = [city('Lugo'), city('Vigo'), city('Lund', 'Sweden')];
  expect(names(searchCities(text, [city('Vigo')], others))).toBe(found);
});
