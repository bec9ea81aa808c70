/*
 * Fills a world in layers: first the house members and the inhabitants, then four accounts with
 * fixed ids, and finally the accounts' likes, visits and chats. The order matters, because later
 * steps look up by id members that earlier ones have added. Each account goes through addAccount,
 * which supplies shared defaults and returns the record that the later steps work on.
 */
import {InviteCodeType, UserTagType} from '@/api/enumerations';
import {portraitFiles} from '../media/portraits';
import {startChatBetween} from './firstChats';
import {addHouseMembers} from './houseMembers';
import {SAN_FRANCISCO, type WorldMember} from './members';
import {birthdayAtAge, FINISHED, seedMembers} from './seededMembers';
import type {World} from './World';
import {givePast} from './welcome';

export const SEEDED_PASSWORD = 'orvel-local';

const CAMPUS = 'campus.test';
const MONTH = 30 * 24 * 60 * 60 * 1000;

/**
 * Name and id are required because defaults in addAccount are built from them: the email from the
 * name, the portraits from the id.
 */
type Account = Partial<WorldMember> & Required<Pick<WorldMember, 'id' | 'name' | 'gender'>>;

/**
 * The spread comes last, so whatever an account gives itself replaces the default. Cleo's tags do,
 * and therefore repeat FINISHED before adding Customer.
 */
const addAccount = (world: World, account: Account) =>
  world.add({
    email: `${account.name.toLowerCase()}@orvel.test`,
    password: SEEDED_PASSWORD,
    place: SAN_FRANCISCO,
    files: portraitFiles(account.id, 3),
    verification: 'verified',
    tags: new Set(FINISHED),
    ...account,
  });

/** A fresh start: the accounts that a tester can sign in with, and the members around them. */
export const seed = (world: World) => {
  addHouseMembers(world);
  seedMembers(world);

  const anna = addAccount(world, {
    id: '9',
    name: 'Anna',
    gender: 'fem',
    birthday: birthdayAtAge(31, '07-04'),
    height: 168,
    interests: ['coffee-first', 'beach-chaser', 'podcast-walker', 'cuddles-first'],
    preferences: {
      'gender-identity': 'woman',
      'sexual-orientation': 'straight',
      'relationship-preference': 'monoamorous',
      'relationship-goals': ['long-term'],
      'looking-for': ['man'],
      'desired-relationship': 'Somebody to get lost in new neighbourhoods with.',
      partner: false,
    },
  });

  const ben = addAccount(world, {
    id: '12',
    name: 'Ben',
    gender: 'mal',
    birthday: birthdayAtAge(34, '03-19'),
    height: 184,
    interests: ['chill-hiking', 'coffee-first', 'cooking-chaos'],
    preferences: {
      'gender-identity': 'man',
      'sexual-orientation': 'straight',
      'relationship-preference': 'monoamorous',
      'relationship-goals': ['long-term', 'friendship'],
      'looking-for': ['woman'],
      partner: false,
    },
    waitList: 'approved',
    balance: 200,
  });

  const cleo = addAccount(world, {
    id: '15',
    name: 'Cleo',
    gender: 'fem',
    birthday: birthdayAtAge(27, '11-02'),
    height: 172,
    interests: ['club-regular', 'tattoo-collector', 'spicy-lover', 'solo-trip'],
    preferences: {
      'gender-identity': 'woman',
      'sexual-orientation': 'bisexual',
      'relationship-preference': 'monoamorous',
      'relationship-goals': ['short-term'],
      'looking-for': ['woman', 'man'],
      partner: false,
    },
    tags: new Set([...FINISHED, UserTagType.Customer]),
    balance: 500,
    boosts: 2,
  });
  world.premium.grant(cleo, 30, true);

  const dora = addAccount(world, {
    id: '18',
    name: 'Dora',
    gender: 'fem',
    birthday: birthdayAtAge(22, '05-27'),
    height: 165,
    interests: ['booktok-believer', 'matcha-drinker', 'gym-regular'],
    preferences: {
      'gender-identity': 'woman',
      'sexual-orientation': 'straight',
      'relationship-preference': 'monoamorous',
      'relationship-goals': ['friendship', 'long-term'],
      'looking-for': ['man'],
      partner: false,
    },
    campus: [CAMPUS],
    registered: new Date(Date.now() - MONTH),
    welcomeBonus: 'issued',
  });
  world.draw.set(dora, '100voziz');
  // Member 113 comes from seedMembers, as 101 plus index 12 of WOMEN. She gets Dora's campus
  // before she accepts the students' invite.
  const friend = world.member('113');
  friend.campus = [CAMPUS];
  const code = world.invites.create(dora, InviteCodeType.Students);
  world.invites.accept(friend, code, InviteCodeType.Students);

  // The notices behind givePast skip senders that are not in the world, so running this before
  // seedMembers would leave the lists short without an error.
  [anna, ben, cleo, dora].forEach(account => givePast(world, account));
  startChatBetween(world, anna, ben);
  // Counted from FIRST_ID, 225 is the townswoman with index 24, and 284 below is the townsman with
  // index 23.
  startChatBetween(world, cleo, world.member('225'));
  startChatBetween(world, dora, world.member('284'));
};
