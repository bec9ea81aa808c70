import {SearchArea, SexualOrientationPreferences} from '@/api/enumerations';
import {prepareContext} from '@/stores/rootContext';
import {context} from '../context';
import type {SearchFilters} from '../filters/filtersState';
import {filtersToSearchQuery, filtersToSearchQueryForLocations} from './filtersToSearchQuery';

prepareContext();

const searchAs = (gender: 'mal' | 'fem', identity: 'man' | 'woman' | 'non-binary') => {
  context.user.profile.store.setState({gender});
  context.user.preferences.store.setState({'gender-identity': identity});
};
beforeEach(() => searchAs('mal', 'man'));

const read = (query: string) => Object.fromEntries(new URLSearchParams(query));
const queryOf = (filters: SearchFilters, searchArea?: SearchArea) =>
  read(filtersToSearchQuery(filters, {reload: true, searchArea}).queryFromSearchParams);

const everybody = Object.values(SexualOrientationPreferences);
const allBut = (orientation: string) => everybody.filter(one => one !== orientation).join(',');

test.each([
  {
    lookingFor: 'woman',
    genderAtBirth: 'fem',
    genderIdentity: 'woman',
    partner: 'true,false',
    sexualOrientationFem: allBut('gay-lesbian'),
  },
  {
    lookingFor: 'woman-man',
    genderAtBirth: 'fem,mal',
    genderIdentity: 'woman,man',
    partner: 'true',
    partnerGenderIdentityWoman: 'man',
    partnerGenderIdentityMan: 'woman',
    sexualOrientationMal: allBut('straight'),
    sexualOrientationFem: allBut('gay-lesbian'),
  },
  {
    lookingFor: 'agender',
    genderAtBirth: 'fem,mal',
    genderIdentity: 'agender',
    partner: 'true,false',
    sexualOrientationMal: everybody.join(','),
    sexualOrientationFem: everybody.join(','),
  },
])('a man who looks for "$lookingFor"', ({lookingFor, ...expected}) => {
  expect(queryOf({'looking-for': [lookingFor]})).toEqual({
    isFirst: 'false',
    filterUpdated: 'true',
    isFirstSessionSearch: 'true',
    'age[min]': '18',
    'age[max]': '150',
    ...expected,
  });
});

test('without a choice everybody is looked for, and other identities interest everybody', () => {
  searchAs('fem', 'non-binary');
  const query = queryOf({});
  expect(query.genderIdentity?.split(',')).toHaveLength(11);
  expect(query.sexualOrientationMal).toBe(everybody.join(','));
  const {queryFromSearchParams} = filtersToSearchQuery(
    {'looking-for': ['non-binary']},
    {isNonBinaryWithBinary: true},
  );
  expect(read(queryFromSearchParams).genderIdentity).toBe('non-binary,woman,man');
});

const {Local, MaxDistance, Virtual} = SearchArea;
test.each([
  {virtualLocation: 'current', maxDistance: 10, area: Local, place: 'current', kilometres: '16'},
  {virtualLocation: 'current', area: Local, place: 'current'},
  {virtualLocation: 'current', area: MaxDistance, place: 'current', kilometres: '201'},
  {virtualLocation: 'current', maxDistance: 10, area: Virtual, place: 'virtual'},
  {virtualLocation: 'Paris', maxDistance: 10, area: Local, place: 'Paris'},
  {virtualLocation: 'Paris', area: Virtual, place: 'virtual'},
  {virtualLocation: undefined, area: Local, place: undefined},
])('from "$virtualLocation" in the area "$area"', ({area, place, kilometres, ...filters}) =>
  expect(queryOf(filters, area)).toMatchObject({
    ...(place && {virtualLocation: place}),
    ...(kilometres && {maxDistance: kilometres}),
  }),
);

test('the server keeps the search without what belongs to the session', () => {
  const filters: SearchFilters = {
    age: {min: 25, max: 79},
    height: {min: 160, max: 190},
    'recently-online': true,
  };
  const {searchParams, queryFromSearchParams} = filtersToSearchQuery(filters, {isFirst: true});
  expect(searchParams).toMatchObject({isFirst: true, age: {min: 25, max: 79}});
  expect(searchParams).not.toHaveProperty('filterUpdated');
  expect(read(queryFromSearchParams)).toMatchObject({
    isFirst: 'true',
    filterUpdated: 'false',
    isFirstSessionSearch: 'false',
    'height[max]': '190',
    lastOnline: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\dZ$/),
  });
  expect(filtersToSearchQueryForLocations(filters, 'sub')).toMatch(/^mode=sub&age/);
});
