import {
  GenderIdentityPreferences as Identity,
  LookingForPreferences as LookingFor,
  MediaTag,
  SexualOrientationPreferences as Orientation,
  UserTagType,
} from '@/api/enumerations';
import type {ServerGender, ServerPreferences} from '@/api/records';
import {cityCalled} from '../data/cities';
import {MEN, type Person, SPOTS, WOMEN} from '../data/people';
import {portraitFiles} from '../media/portraits';
import {type Place, SAN_FRANCISCO, type WorldMember} from './members';
import {ageOf} from './records';
import type {World} from './World';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

export const FINISHED = [
  UserTagType.IsOnboardingGranted,
  UserTagType.OnboardingComplete,
  UserTagType.OnboardingSearchAvailable,
];

/** The members keep their age, whenever the server runs. `day` is "07-04". */
export const birthdayAtAge = (age: number, day: string) => {
  const year = new Date().getUTCFullYear() - age;
  const birthday = `${year}-${day}T00:00:00.000Z`;
  return ageOf(birthday) === age ? birthday : `${year - 1}-${day}T00:00:00.000Z`;
};

const placeOf = (lives: string): Place => {
  const [name, latitude, longitude] = SPOTS[lives] ?? [lives];
  const {city, state, country, ...centre} = cityCalled(name) ?? SAN_FRANCISCO;
  return {
    city,
    state,
    country,
    latitude: latitude ?? centre.latitude,
    longitude: longitude ?? centre.longitude,
  };
};

const lookingFor = (gender: ServerGender, orientation: Person['orientation']) => {
  const [own, other] =
    gender === 'fem' ? [LookingFor.Woman, LookingFor.Man] : [LookingFor.Man, LookingFor.Woman];
  switch (orientation) {
    case Orientation.Straight:
      return [other];
    case Orientation.GayLesbian:
      return [own];
    default:
      return [LookingFor.Woman, LookingFor.Man, LookingFor.NonBinary];
  }
};

const preferencesOf = (person: Person, gender: ServerGender): ServerPreferences => ({
  'gender-identity': person.identity ?? (gender === 'fem' ? Identity.Woman : Identity.Man),
  'sexual-orientation': person.orientation,
  'relationship-preference': person.relationship ?? 'monoamorous',
  'relationship-goals': person.goals,
  'looking-for': lookingFor(gender, person.orientation),
  partner: person.hasPartner ?? false,
  ...(person.wish && {'desired-relationship': person.wish}),
});

const addPerson = (world: World, person: Person, gender: ServerGender, id: number) =>
  world.add({
    id: String(id),
    name: person.name,
    gender,
    birthday: birthdayAtAge(person.age, `0${(id % 9) + 1}-${10 + (id % 18)}`),
    height: person.height,
    place: placeOf(person.lives),
    lastOnline: new Date(Date.now() - ((id * 7) % 60) * HOUR),
    registered: new Date(Date.now() - (id % 50) * 7 * DAY),
    attractiveness: 40 + ((id * 37) % 60),
    files: portraitFiles(String(id), 3 + (id % 3)),
    interests: person.interests.split(/\s+/),
    preferences: preferencesOf(person, gender),
    verification: 'verified',
    tags: new Set(FINISHED),
  });

/** Members with a peculiarity that the application has to cope with. */
const PECULIAR: Record<string, (member: WorldMember) => void> = {
  '104': member => {
    member.isPopular = true;
  },
  '112': member => {
    member.lastOnline = new Date(Date.now() - 8 * DAY);
  },
  '114': member => member.partners.add('134'),
  '130': member => member.files[0]?.tags.push(MediaTag.Spicy),
  '133': member => {
    member.files = [];
  },
  '134': member => member.partners.add('114'),
};

/** Women from 101 and men from 121 on, who live on their own. */
export const seedMembers = (world: World) => {
  WOMEN.forEach((person, index) => addPerson(world, person, 'fem', 101 + index));
  MEN.forEach((person, index) => addPerson(world, person, 'mal', 121 + index));
  for (const [id, change] of Object.entries(PECULIAR)) {
    change(world.member(id));
  }
};
