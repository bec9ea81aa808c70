import {DisplayPlace} from '@/core/theme/displayPlace';
import {kmsToMiles, milesToKms} from '@/core/utilities/distances';
import {context} from '../context';
import {prepareContext} from '../rootContext';
import {
  allLookingForFilters,
  getDesireText,
  getDictionaryValues,
  lookingForDict,
} from './dictionaries';
import {
  formatAgeAndOrientation,
  formatDistance,
  formatNameAndAge,
  formatPartnerAndDistance,
  formatUserFields,
  formatVisitorUserFields,
  getUserPronounObjective,
} from './formatters';

beforeAll(prepareContext);

test.each([
  [formatNameAndAge('Ada', 27), 'Ada, 27'],
  [formatNameAndAge('Ada', undefined), 'Ada'],
  [formatNameAndAge(undefined, 27), ''],
  [formatAgeAndOrientation(27, 'gay-lesbian', 'mal'), '27 · Gay'],
  [formatAgeAndOrientation(27, 'straight', undefined), ''],
  [
    formatUserFields({age: 27, sexualOrientation: 'gay-lesbian', gender: 'fem', hasPartner: false}),
    '27 · Lesbian · Single',
  ],
  [formatUserFields({age: 27, sexualOrientation: 'gay-lesbian'}), '27 · Gay/Lesbian'],
  [formatUserFields({hasPartner: true}), 'With Partner'],
  [
    formatVisitorUserFields({
      age: 30,
      sexualOrientation: 'straight',
      hasPartner: true,
      distance: 5,
    }),
    '30 · With Partner · 3 mi away',
  ],
  [formatDistance(undefined), ''],
  [formatDistance(0), '1 mi away'],
  [getUserPronounObjective('agender'), 'them'],
])('%j', (text, expected) => expect(text).toBe(expected));

test('the feed of another city tells no distance, other places do', () => {
  context.filters.store.setState({filters: {virtualLocation: 'virtual'}});
  expect(formatDistance(16.09, DisplayPlace.Feed)).toBe('');
  expect(formatPartnerAndDistance(16.09, false, DisplayPlace.Feed)).toBe('Single');
  expect(formatPartnerAndDistance(16.09, false, DisplayPlace.Profile)).toBe('Single · 10 mi away');
});

test('ids become texts, unknown ones are left out', () => {
  expect(getDictionaryValues(['man-man', 'nobody', 'woman'], lookingForDict)).toEqual([
    'Man + Man',
    'Woman',
  ]);
  expect(getDictionaryValues(undefined, lookingForDict)).toEqual([]);
  expect([getDesireText('bdsm'), getDesireText('beach-custom')]).toEqual(['BDSM', 'beach']);
  expect(allLookingForFilters).toHaveLength(14);
});

test('kilometres and miles', () => {
  expect([0.4, 5, 16.09].map(kmsToMiles)).toEqual([1, 3, 10]);
  expect([10, 125].map(milesToKms)).toEqual([16, 201]);
});
