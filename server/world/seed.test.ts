/*
 * Checks that a freshly seeded world is varied enough to run the application against. A new world
 * is built and seeded before each test. The tests look first at the inhabitants as a whole, then
 * at the seeded accounts one by one, and last at members added later. Searches go through
 * firstFilters, which derives the application's starting filters from a member's own record, so
 * the counts depend on seeded preferences, ages and places together.
 */
import {
  GenderIdentityPreferences,
  RelationshipGoalsPreferences,
  SexualOrientationPreferences,
  UserEventType,
} from '@/api/enumerations';
import {defaultFilters} from '@/services/feedFilters/defaultFilters';
import {whoIsLookedFor} from '@/stores/feed/lookingFor';
import {INTERESTS} from '@/stores/quiz/interests';
import {createControl} from '../control/createControl';
import {addCompany} from './addCompany';
import type {WorldMember} from './members';
import {ageOf, distanceBetween} from './records';
import {seed} from './seed';
import {birthdayAtAge} from './seededMembers';
import {World} from './World';

let world: World;
beforeEach(() => {
  world = new World();
  seed(world);
});
// Timers belong to the world, so pending ones could otherwise outlive the test that started them.
afterEach(() => world.timers.clear());

/** What the application asks for until a member changes the filters. */
const firstFilters = ({gender, birthday = '', preferences}: WorldMember) => {
  const filters = defaultFilters({
    age: ageOf(birthday),
    preferences,
    isLocationEnabled: true,
    // A subscriber's first filters leave out who has been away; all else is the same.
    isSubscriber: false,
  });
  const genderIdentity = preferences['gender-identity'];
  return {
    age: filters.age,
    height: filters.height,
    relationshipPreferences: filters['relationship-preference'],
    virtualLocation: filters.virtualLocation,
    maxDistance: 201,
    ...whoIsLookedFor(filters['looking-for'] ?? [], {gender, genderIdentity}),
  };
};

test('the members are as varied as the tests of the application need them', () => {
  const inhabitants = [...world.members.values()].filter(member => member.isInhabitant);
  // An unknown distance counts as 0, hence as nearby. A precision of 1 in toBeCloseTo allows less
  // than 0.05 either way, so 0.5 accepts shares between 0.45 and 0.55.
  const shareWithin = (km: number) =>
    inhabitants.filter(member => (distanceBetween(world.member('9'), member) ?? 0) <= km).length /
    inhabitants.length;
  expect(shareWithin(16)).toBeCloseTo(0.5, 1);
  expect(shareWithin(200)).toBeCloseTo(0.75, 1);

  const ages = inhabitants.map(({birthday = ''}) => ageOf(birthday));
  expect([Math.min(...ages), Math.max(...ages)]).toEqual([20, 60]);

  // Collects the distinct values over the inhabitants. A missing value stays in as undefined, so
  // the comparisons below fail for a member without one.
  const all = <T>(read: (member: WorldMember) => T | T[] | undefined) =>
    [...new Set(inhabitants.flatMap(read))].sort();
  for (const [key, values] of [
    ['sexual-orientation', SexualOrientationPreferences],
    ['gender-identity', GenderIdentityPreferences],
    ['relationship-goals', RelationshipGoalsPreferences],
  ] as const) {
    expect(all<string>(({preferences}) => preferences[key])).toEqual(Object.values(values).sort());
  }
  expect(all(({interests}) => interests).filter(id => !id || !(id in INTERESTS))).toEqual([]);
});

describe.each(['9', '12', '15', '18'])('account %s', id => {
  test('finds enough members nearby, and the peculiar ones early', () => {
    const me = world.member(id);
    expect(world.search.count(me, firstFilters(me))).toBeGreaterThanOrEqual(25);

    // Three batches in a row stand for the first cards; a peculiar member who turns up later does
    // not count.
    const early = [1, 2, 3].flatMap(() => world.search.next(me, firstFilters(me)));
    const kinds: Record<string, (member: WorldMember) => boolean> = {
      popular: member => member.isPopular,
      manyInterests: member => member.interests.length === 13,
      partner: member => member.partners.size > 0,
      noPhotos: member => member.files.length === 0,
      spicy: member => member.files.filter(file => file.tags.includes('spicy')).length === 3,
      video: member => member.files.some(file => file.mediatype === 'video/mp4'),
      away: member => Date.now() - +member.lastOnline > 7 * 24 * 3600 * 1000,
    };
    // Keeps the names of the kinds that were not met, so a failure prints which ones are missing.
    expect(Object.entries(kinds).filter(([, isSo]) => !early.some(isSo))).toEqual([]);
  });

  test('starts with likes, visits and chats of every kind', () => {
    // The numbers mirror the LIKES and VISITS tables in welcome.ts: twelve likes, three of them
    // with text, and eight visits. A notice whose sender does not exist is skipped there, which
    // would show here as a lower count.
    const likes = world.feed.list(id, [UserEventType.Like]);
    expect(likes).toHaveLength(12);
    expect(likes.filter(like => like.payload.meta['message-text'])).toHaveLength(3);
    expect(world.feed.count(id, [UserEventType.UserExamined])).toBe(8);

    const contacts = world.feed.list(id, [UserEventType.Contact]);
    expect([contacts.length, contacts.filter(contact => !contact.stale).length]).toEqual([8, 2]);
    const times = contacts.map(contact => contact.timestamp);
    expect(times).toEqual([...times].sort().reverse());
    // A kind shows either in the part of the reference before the colon or as a key of meta;
    // messages without meta add only undefined, which arrayContaining tolerates.
    const kinds = contacts
      .flatMap(contact => world.dialogs.page(id, contact['user-id']))
      .flatMap(({meta = {}}) => [meta.reference?.split(':')[0], ...Object.keys(meta)]);
    expect(kinds).toEqual(
      expect.arrayContaining([
        'photo',
        'video',
        'deleteAfter',
        'sticker',
        'giphy',
        'game',
        'cheer',
        'edited',
        'deletedBy',
      ]),
    );
  });
});

test.each([
  ['mal', 18, 'woman'],
  ['fem', 74, 'man'],
  ['mal', 45, 'man'],
  ['fem', 30, 'non-binary'],
  ['fem', 30, 'woman-woman'],
  ['mal', 52, 'woman-man'],
] as const)('a newcomer (%s, %d) who looks for "%s" finds enough', (gender, age, choice) => {
  const me = world.add({
    gender,
    birthday: birthdayAtAge(age, '01-01'),
    place: world.member('9').place,
    preferences: {
      'gender-identity': gender === 'mal' ? 'man' : 'woman',
      'looking-for': [choice],
      'relationship-preference': 'polyamorous',
    },
  });
  addCompany(world, me);
  expect(world.search.count(me, firstFilters(me))).toBeGreaterThanOrEqual(25);
});

test.each(['fem', 'mal'] as const)(
  'an account of 19 (%s) that is made at once does too',
  gender => {
    // There is no call of addCompany here: making the member through the control has to be enough.
    const {id} = createControl(world).member({gender, birthday: birthdayAtAge(19, '01-01')});
    const me = world.member(id);
    expect(world.search.count(me, firstFilters(me))).toBeGreaterThanOrEqual(25);
  },
);
