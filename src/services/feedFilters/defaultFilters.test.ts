import {defaultFilters} from './defaultFilters';

test.each([
  {identity: 'woman', age: 75, min: 70, max: 85},
  {identity: 'man', age: 25, min: 18, max: 30},
  {identity: 'non-binary', age: 30, min: 20, max: 40},
  {identity: 'woman', age: undefined, min: 18, max: 28},
] as const)('a $identity of $age looks from $min to $max', ({identity, age, min, max}) => {
  const preferences = {'gender-identity': identity};
  expect(
    defaultFilters({age, preferences, isLocationEnabled: true, isSubscriber: true}),
  ).toMatchObject({
    age: {min, max},
    'looking-for-for-search': [],
    'relationship-preference': [],
    virtualLocation: 'current',
    'recently-online': true,
  });
});
