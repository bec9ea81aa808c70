import {FilterLocation} from '@/api/enumerations';
import type {ServerGender} from '@/api/records';
import {milesToKms} from '@/core/utilities/distances';
import {whoIsLookedFor} from '@/stores/feed/lookingFor';
import {AGE_DIFF_5, MAX_DISTANCE, MIN_AGE} from '@/stores/filters/limits';
import type {Person} from '../data/people';
import {SAN_FRANCISCO, type WorldMember} from './members';
import {ageOf} from './records';
import {addPerson, makePartners} from './seededMembers';
import {townsperson} from './townsperson';
import type {World} from './World';

const ENOUGH = 25;

/** Who a choice of "looking-for" stands for, with their partner; any other choice is an identity. */
const GENDERS: Record<string, [ServerGender, partner?: ServerGender]> = {
  woman: ['fem'],
  man: ['mal'],
  'woman-man': ['fem', 'mal'],
  'woman-woman': ['fem', 'fem'],
  'man-man': ['mal', 'mal'],
};

/**
 * No fixed cast has enough for every age and every wish. Where a newcomer's first filters would
 * find too few, more members move to town.
 */
export const addCompany = (world: World, newcomer: WorldMember) => {
  const {gender, birthday, preferences} = newcomer;
  const choices = preferences['looking-for'] ?? [];
  if (!birthday || choices.length === 0) {
    return;
  }
  // Everybody's first filters reach at least so far.
  const min = Math.max(MIN_AGE, ageOf(birthday) - AGE_DIFF_5);
  const max = ageOf(birthday) + AGE_DIFF_5;
  const searcher = {gender, genderIdentity: preferences['gender-identity']};
  const relationship = preferences['relationship-preference'];
  // Company moves here, and is no help to whoever lives elsewhere.
  const inTown = {...newcomer, place: SAN_FRANCISCO};
  const found = world.search.count(inTown, {
    age: {min, max},
    virtualLocation: FilterLocation.Current,
    maxDistance: milesToKms(MAX_DISTANCE),
    relationshipPreferences: relationship && [relationship],
    ...whoIsLookedFor(choices, searcher),
  });

  for (let index = found; index < ENOUGH; index += 1) {
    const choice = choices[index % choices.length] as string;
    const [own = index % 2 ? 'fem' : 'mal', partner] = GENDERS[choice] ?? [];
    const add = (of: ServerGender, turn: number) => {
      const person: Person = {
        ...townsperson(of, turn),
        age: min + ((index * 3) % (max - min + 1)),
        relationship,
        lives: 1.5 + index / 2,
        orientation: index % 2 ? 'bisexual' : 'pansexual',
        identity: choice in GENDERS ? undefined : (choice as Person['identity']),
      };
      return addPerson(world, person, of, world.nextId());
    };
    const member = add(own, 59 - index);
    if (partner) {
      makePartners(member, add(partner, 10 + index));
    }
  }
};
