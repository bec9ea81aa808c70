import {Type} from 'typebox';
import {portraitFiles} from '../media/portraits';
import {addPerson} from '../world/seededMembers';
import {FIRST_ID, TOWNSPEOPLE, townsperson} from '../world/townsperson';
import type {World} from '../world/World';

const MemberId = Type.Optional(Type.String({minLength: 1}));

export const Crowd = Type.Object({
  count: Type.Integer({minimum: 1, maximum: 20_000}),
  /** Men unless said otherwise. */
  gender: Type.Optional(Type.Enum(['mal', 'fem'])),
  /** The member whom all of them like, visit, or have written to once. */
  like: MemberId,
  visit: MemberId,
  write: MemberId,
});
export type Crowd = Type.Static<typeof Crowd>;

/** So many seeded members lend their photos, which then have to be drawn only once. */
const MODELS = 12;

/** Members of 26 to 32 years within a few kilometres, whom the first filters of every account find. */
export const addCrowd = (world: World, {count, gender = 'mal', ...deeds}: Crowd): string[] => {
  const wanted = (['like', 'visit', 'write'] as const).flatMap(does => {
    const to = deeds[does];
    return to === undefined ? [] : [{does, to: world.member(to).id}];
  });
  return Array.from({length: count}, (_, index) => {
    const person = {
      ...townsperson(gender, index % TOWNSPEOPLE),
      age: 26 + (index % 7),
      lives: 1 + (index % 140) / 10,
      orientation: 'bisexual' as const,
      identity: undefined,
    };
    const photos = portraitFiles(String(FIRST_ID[gender] + (index % MODELS)), 3);
    const {id} = addPerson(world, person, gender, world.nextId(), photos);
    for (const {does, to} of wanted) {
      world.habits.act({member: id, does, to, text: does === 'write' ? 'Hi there!' : ''});
    }
    return id;
  });
};
