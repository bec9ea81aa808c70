/*
 * Turns listed people and generated townspeople into member records. addPerson maps one Person to
 * world.add and derives what the person does not say, such as birthday, last visit and number of
 * portraits, from the numeric id, so these follow the same pattern on every run. seedMembers adds
 * everybody first and only then changes chosen ids, because the peculiarities and the couples look
 * members up in the world.
 */
import {
  GenderIdentityPreferences as Identity,
  LookingForPreferences as LookingFor,
  MediaTag,
  SexualOrientationPreferences as Orientation,
  UserTagType,
} from '@/api/enumerations';
import type {ServerFile, ServerGender, ServerPreferences} from '@/api/records';
import {cityCalled} from '../data/cities';
import {MEN, type Person, SPOTS, WOMEN} from '../data/people';
import {portraitFiles, videoFile} from '../media/portraits';
import {type Place, SAN_FRANCISCO, type WorldMember} from './members';
import {ageOf} from './records';
import {FIRST_ID, interestsOf, TOWNSPEOPLE, townsperson} from './townsperson';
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
  // Before 4 July, age 31 and day "07-04" first give somebody who is still 30, so the birthday
  // moves back one year; from that day on the first year stands.
  return ageOf(birthday) === age ? birthday : `${year - 1}-${day}T00:00:00.000Z`;
};

/**
 * A degree of longitude shrinks with the cosine of the latitude; 88 fits San Francisco, about 111
 * × cos 37.8°, and would be wrong for a centre far to the north or south.
 */
const KILOMETRES_A_DEGREE = {north: 111, east: 88};

/**
 * A number is a distance in kilometres from the centre, a string is a key of SPOTS or else a city
 * name. With lives 5 and id 101, sin is about 0.45 and cos 0.89, so the place lies 0.020° north
 * and 0.051° east.
 */
const placeOf = (lives: Person['lives'], id: number): Place => {
  if (typeof lives === 'number') {
    // Any direction will do; the id serves as the angle.
    return {
      ...SAN_FRANCISCO,
      latitude: SAN_FRANCISCO.latitude + (lives * Math.sin(id)) / KILOMETRES_A_DEGREE.north,
      longitude: SAN_FRANCISCO.longitude + (lives * Math.cos(id)) / KILOMETRES_A_DEGREE.east,
    };
  }
  // A spot's own coordinates win over those of its city; a bare city name leaves them undefined
  // and takes the city's centre.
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
  ...(person.sexualIdentity && {'sexual-identity': person.sexualIdentity}),
  ...(person.wish && {'desired-relationship': person.wish}),
});

/**
 * Id 101 gets the birthday 03-21 (101 % 9 + 1 and 10 + 101 % 18) and, by default, five portraits.
 * Months stay within 1 to 9, which the single leading zero relies on, and days within 10 to 27,
 * which every month has.
 */
export const addPerson = (
  world: World,
  person: Person,
  gender: ServerGender,
  id: number,
  files?: ServerFile[],
) =>
  world.add({
    id: String(id),
    isInhabitant: true,
    name: person.name,
    gender,
    birthday: birthdayAtAge(person.age, `0${(id % 9) + 1}-${10 + (id % 18)}`),
    height: person.height,
    place: placeOf(person.lives, id),
    // Every fourth has just been there.
    lastOnline: new Date(Date.now() - (id % 4 === 1 ? 0 : (id * 7) % 60) * HOUR),
    registered: new Date(Date.now() - (id % 50) * 7 * DAY),
    attractiveness: 40 + ((id * 37) % 60),
    files: files ?? portraitFiles(String(id), 3 + (id % 3)),
    interests: person.interests.split(/\s+/),
    preferences: preferencesOf(person, gender),
    verification: 'verified',
    tags: new Set(FINISHED),
  });

/**
 * Both sides are written, since removeMember follows a member's own partners to clear the other
 * side.
 */
export const makePartners = (a: WorldMember, b: WorldMember) => {
  for (const [member, partner] of [
    [a, b],
    [b, a],
  ] as const) {
    member.partners.add(partner.id);
    member.preferences.partner = true;
  }
};

/** What the application has to cope with. The ids above 200 are among everybody's first cards. */
const PECULIAR: [ids: string[], change: (member: WorldMember) => void][] = [
  [['202', '262'], member => member.files.splice(1, 0, videoFile(member.id))],
  [['104', '204', '264'], member => Object.assign(member, {isPopular: true})],
  [['205', '265'], member => Object.assign(member, {interests: interestsOf(member.id, 13)})],
  [
    ['130', '206', '266'],
    member => member.files.slice(0, 3).forEach(file => file.tags.push(MediaTag.Spicy)),
  ],
  [
    ['112', '207', '267'],
    member => Object.assign(member, {lastOnline: new Date(Date.now() - 8 * DAY)}),
  ],
  [['133', '210', '270'], member => Object.assign(member, {files: []})],
];

const POLYAMOROUS_COUPLES = [
  ['114', '134'],
  ['213', '243'],
  ['273', '303'],
  ['215', '311'],
  ['275', '251'],
] as const;

/** The members who live on their own. */
export const seedMembers = (world: World) => {
  // Women count from 101 and men from 121, so WOMEN can hold twenty people at most before ids
  // collide.
  WOMEN.forEach((person, index) => addPerson(world, person, 'fem', 101 + index));
  MEN.forEach((person, index) => addPerson(world, person, 'mal', 121 + index));
  for (const gender of ['fem', 'mal'] as const) {
    for (let index = 0; index < TOWNSPEOPLE; index += 1) {
      addPerson(world, townsperson(gender, index), gender, FIRST_ID[gender] + index);
    }
  }
  // The splice puts the video second, so the first portrait stays in front.
  for (const [ids, change] of PECULIAR) {
    ids.forEach(id => change(world.member(id)));
  }
  // First filters ask for one's own kind of relationship, and the accounts are to meet these two.
  makePartners(world.member('203'), world.member('263'));
  for (const [a, b] of POLYAMOROUS_COUPLES) {
    makePartners(world.member(a), world.member(b));
    [a, b].forEach(id => (world.member(id).preferences['relationship-preference'] = 'polyamorous'));
  }
};
