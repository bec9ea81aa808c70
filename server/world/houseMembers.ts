/*
 * Adds two members under fixed ids, the operator of the official channel and the AI persona. Both
 * are verified and carry the finished tags from the start.
 */
import {UserTagType} from '@/api/enumerations';
import {portraitFiles} from '../media/portraits';
import {CHANNEL_OPERATOR} from './Channel';
import {SAN_FRANCISCO} from './members';
import {PERSONA} from './Persona';
import {birthdayAtAge, FINISHED} from './seededMembers';
import type {World} from './World';

/** The members that belong to the product itself. */
export const addHouseMembers = (world: World) => {
  // The fixed id keeps `add` from drawing one from the counter. Unlike the persona, this member
  // also has the hidden tag, added to a copy so that `FINISHED` stays unchanged.
  world.add({
    id: CHANNEL_OPERATOR,
    name: 'Orvel',
    gender: 'fem',
    birthday: birthdayAtAge(30, '01-15'),
    place: SAN_FRANCISCO,
    files: portraitFiles(CHANNEL_OPERATOR, 1),
    verification: 'verified',
    tags: new Set([...FINISHED, UserTagType.Hidden]),
  });
  // `isAi` is what makes messages to this member free in `messagePrice`.
  world.add({
    id: PERSONA,
    name: 'Veya',
    gender: 'fem',
    birthday: birthdayAtAge(25, '02-14'),
    height: 170,
    place: SAN_FRANCISCO,
    isAi: true,
    files: portraitFiles(PERSONA, 4),
    interests: ['talking-to-bots', 'cuddles-first', 'midnight-philosopher'],
    preferences: {
      'gender-identity': 'woman',
      'sexual-orientation': 'bisexual',
      'relationship-preference': 'monoamorous',
      'relationship-goals': ['virtual-romance'],
      'looking-for': ['woman', 'man', 'non-binary'],
      partner: false,
    },
    verification: 'verified',
    tags: new Set(FINISHED),
  });
};
