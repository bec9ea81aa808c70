/*
 * Checks the conversion to feet and inches, the two lists of heights, the searches in them and the
 * choice of unit. The expected numbers follow from rounding to whole inches, which lets
 * neighbouring centimetres share a label.
 */
import {initializePersistence, initialPersistence} from '../persistence';
import {
  convertToImperial,
  findClosestImperialHeight,
  findHeightIndex,
  getDisplayHeight,
  HeightItemsImperial,
  HeightItemsMetric,
} from './heights';

test.each([
  [180, `5'11"`],
  [182, `6'0"`],
  [183, `6'0"`],
  [90, `2'11"`],
])('%d cm are %s', (height, label) => expect(convertToImperial(height)).toBe(label));

test('each imperial label stands once, with its lowest height', () => {
  const labels = HeightItemsImperial.map(({label}) => label);
  expect(new Set(labels).size).toBe(labels.length);
  expect(HeightItemsImperial[0]).toEqual({label: `2'11"`, value: 90});
  expect(HeightItemsImperial.find(({label}) => label === `6'0"`)?.value).toBe(182);
});

test('a height is found in the lists', () => {
  expect(HeightItemsMetric[findHeightIndex(170, true)]?.value).toBe(170);
  // 183 is no value in the imperial list: it is found by its label 6'0", which stands at 182.
  expect(HeightItemsImperial[findHeightIndex(183, false)]?.value).toBe(182);
  expect(findHeightIndex(300, true)).toBe(0);
  expect(findClosestImperialHeight(240)).toBe(HeightItemsImperial.at(-1));
  // 185 is the first height of 6'1", 187 of 6'2": the lower of two that are as near.
  expect(findClosestImperialHeight(186).value).toBe(185);
});

test.each([
  {stored: 'cm', label: '170 cm'},
  {stored: 'inch', label: `5'7"`},
])('a height is shown in the chosen unit, $stored', async ({stored, label}) => {
  // Persistence has to be ready before the unit is written; getDisplayHeight reads it at the call.
  await initializePersistence();
  initialPersistence.write('device-settings', 'preferred-measure-system', stored);
  expect(getDisplayHeight(170)).toBe(label);
});
