/*
 * Builds invented inhabitants from a gender and an index, without stored state. Some fields cycle
 * through fixed lists by index; others are drawn from a generator seeded with gender and index, so
 * repeated calls agree. The index also steers the spread of homes, orientations and identities,
 * which the tests of the seeded world rely on.
 */
import {
  RelationshipGoalsPreferences as Goal,
  GenderIdentityPreferences as Identity,
} from '@/api/enumerations';
import type {ServerGender} from '@/api/records';
import {INTERESTS} from '@/stores/quiz/interests';
import type {Person} from '../data/people';
import {AGES, NAMES, WISHES} from '../data/townspeople';
import {randomFrom} from '../media/random';

/** So many of each gender, from these ids on. */
export const TOWNSPEOPLE = 60;
/**
 * With sixty of each, women have the ids 201 to 260 and men 261 to 320; raising TOWNSPEOPLE alone
 * would make the ranges overlap.
 */
export const FIRST_ID = {fem: 201, mal: 261};

const REGION = [
  'Berkeley',
  'Palo Alto',
  'San Jose',
  'Napa',
  'Santa Cruz',
  'Santa Rosa',
  'Sacramento',
];
const ELSEWHERE = [
  'Los Angeles',
  'New York',
  'Chicago',
  'Seattle',
  'Austin',
  'Miami',
  'Toronto',
  'London',
];
const OPEN_MINDED = ['bisexual', 'heteroflexible', 'pansexual', 'bisexual', 'queer'] as const;
const SEXUAL_IDENTITIES = [
  'demisexual',
  'sapiosexual',
  'bicurious',
  'graysexual',
  'hypersexual',
  'asexual',
  'aromantic',
  'pomosexual',
  'autosexual',
] as const;
/**
 * Only the indexes 50 to 54 find an entry here; elsewhere identity is undefined and preferencesOf
 * falls back on the gender.
 */
const IDENTITIES = {
  fem: [
    Identity.NonBinary,
    Identity.Agender,
    Identity.Bigender,
    Identity.GenderFluid,
    Identity.GenderQueer,
  ],
  mal: [
    Identity.NonBinary,
    Identity.Androgynous,
    Identity.GenderNonconforming,
    Identity.GenderQuestioning,
    Identity.Intersex,
  ],
};
const GOALS = Object.values(Goal);
const INTEREST_IDS = Object.keys(INTERESTS);

const inTurn = <T>(list: readonly T[], turn: number) => list[turn % list.length] as T;

export const interestsOf = (seed: string, count: number) => {
  const random = randomFrom(`interests ${seed}`);
  const interests = new Set<string>();
  // The set drops duplicates, so this draws until count different ids are there; a count above the
  // number of available interests would never end.
  while (interests.size < count) {
    // Some of the accounts' own, so that cards have interests in common to show.
    const isShared = interests.size === 0;
    interests.add(
      random.pick(
        isShared ? ['coffee-first', 'beach-chaser', 'chill-hiking', 'solo-trip'] : INTEREST_IDS,
      ),
    );
  }
  return [...interests];
};

/** The feed begins with the nearest: ten before anybody else, twenty more in the city. */
const homeOf = (index: number) => {
  // Index 0 lives 0.3 km away and 9 lives 1.2 km; 10 follows at 1.8 km and 29 at 13.2 km. Indexes
  // 30 to 44 get a town of the region, later ones a city elsewhere.
  if (index < 30) {
    return index < 10 ? 0.3 + index / 10 : (index - 7) * 0.6;
  }
  return inTurn(index < 45 ? REGION : ELSEWHERE, index);
};

const orientationOf = (index: number): Person['orientation'] => {
  if (index === 40 || index === 41 || index === 44) {
    return 'gay-lesbian';
  }
  // The half is whole for even numbers: index 2 gives heteroflexible, 4 pansexual. Index 0 and the
  // remaining odd ones are straight.
  return index % 2 === 0 && index > 0 ? inTurn(OPEN_MINDED, index / 2) : 'straight';
};

/** The same gender and number always give the same person. */
export const townsperson = (gender: ServerGender, index: number): Person => {
  const seed = `${gender} ${index}`;
  const random = randomFrom(seed);
  return {
    name: inTurn(NAMES[gender], index),
    age: inTurn(AGES, index),
    height: Math.round(gender === 'fem' ? random.between(156, 178) : random.between(170, 193)),
    lives: homeOf(index),
    orientation: orientationOf(index),
    identity: IDENTITIES[gender][index - 50],
    sexualIdentity: index % 4 === 1 ? [inTurn(SEXUAL_IDENTITIES, index)] : undefined,
    relationship: index > 10 && index % 7 === 6 ? 'ambiamorous' : undefined,
    goals: [...new Set([index % 3 === 2 ? Goal.ShortTerm : Goal.LongTerm, random.pick(GOALS)])],
    interests: interestsOf(seed, 3 + (index % 5)).join(' '),
    wish: index % 6 === 5 ? undefined : inTurn(WISHES, index + (gender === 'fem' ? 0 : 8)),
  };
};
