import {profilePatch} from './FacebookAuth';

jest.mock('@/platform/facebookSignIn', () => ({facebookSignIn: {}}));

test.each([
  {
    profile: {first_name: 'Fay', gender: 'female', birthday: '07/04/1994'},
    patch: {name: 'Fay', gender: 'fem', birthday: '1994-07-04T00:00:00.000Z'},
  },
  {profile: {first_name: 'Max', gender: 'male'}, patch: {name: 'Max', gender: 'mal'}},
  {profile: {first_name: 'Kim', gender: 'fluid', birthday: '07/04'}, patch: {name: 'Kim'}},
  {profile: {first_name: 'Kim', birthday: '02/30/1994'}, patch: {name: 'Kim'}},
])('$profile', ({profile, patch}) => {
  expect(profilePatch(profile)).toEqual(patch);
});
