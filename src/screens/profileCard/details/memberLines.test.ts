import type {Partner, User} from '@/api/adapters';
import {ageLine, identityLine, partnerLine} from './memberLines';

test.each<[Partial<User>, string]>([
  [
    {
      age: 31,
      gender: 'fem',
      'sexual-orientation': 'gay-lesbian',
      hasPartner: false,
      'gender-identity': 'woman',
    },
    '31 · Lesbian · Single · Woman',
  ],
  [{age: 31, 'sexual-orientation': 'gay-lesbian', hasPartner: true}, '31 · With Partner'],
  [{}, ''],
])('the age line of %j is "%s"', (user, line) => {
  expect(ageLine(user)).toBe(line);
});

test('the identity line leaves out unknown identities and a height of nothing', () => {
  expect(
    identityLine({
      'sexual-identity': ['unheard-of'],
      'relationship-preference': 'monoamorous',
      height: 0,
    }),
  ).toBe('Monoamorous');
});

const woman = {
  age: 31,
  gender: 'fem',
  genderIdentity: 'woman',
  sexualOrientation: 'bisexual',
} as const;

test.each<[Partial<Partner>, string]>([
  [woman, '31 · Woman, Bisexual'],
  [{...woman, age: undefined}, 'Woman, Bisexual'],
  [{...woman, sexualOrientation: undefined}, 'Woman'],
  [{...woman, gender: undefined}, 'Woman'],
  [{age: 31, gender: 'mal', sexualOrientation: 'gay-lesbian'}, 'Gay'],
])('the partner %j reads "%s"', (partner, line) => {
  expect(partnerLine(partner)).toBe(line);
});
