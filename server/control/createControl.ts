import {UserTagType} from '@/api/enumerations';
import {conflict} from '../errors';
import {addCompany} from '../world/addCompany';
import type {NewPost} from '../world/Channel';
import type {Item} from '../world/catalogue';
import type {Deed} from '../world/Habits';
import {SEEDED_PASSWORD} from '../world/seed';
import {FINISHED} from '../world/seededMembers';
import type {World} from '../world/World';
import type {AccountFields} from './accountFields';
import {changeAccount} from './changeAccount';
import {addCrowd, type Crowd} from './crowd';
import {type Push, pushFields} from './push';

/** An account that can do everything at once, unless a test says otherwise. */
const USUAL: AccountFields = {
  name: 'Robin',
  gender: 'fem',
  birthday: '1995-07-04T00:00:00.000Z',
  height: 170,
  city: 'San Francisco',
  photos: 3,
  preferences: {
    'gender-identity': 'woman',
    'sexual-orientation': 'straight',
    'looking-for': ['man'],
  },
  verification: 'verified',
};

const USUAL_MAN: AccountFields = {
  ...USUAL,
  gender: 'mal',
  preferences: {
    'gender-identity': 'man',
    'sexual-orientation': 'straight',
    'looking-for': ['woman'],
  },
  waitlist: 'approved',
};

/** A list stands in place of the usual tags; single tags change them. */
const usualTagsWith = (tags: AccountFields['tags']) =>
  Array.isArray(tags)
    ? tags
    : {...Object.fromEntries([...FINISHED].map(tag => [tag, true])), ...tags};

/** Steers the world: by requests under /_control, and by tests in the same process. */
export const createControl = (world: World) => ({
  /**
   * Makes an account and signs it in. It is finished, verified and has photos; what `fields`
   * says comes in place of that.
   */
  member: (fields: AccountFields & {id?: string} = {}) => {
    const {id, ...given} = fields;
    if (id !== undefined && world.members.has(id)) {
      throw conflict('id', 'There is a member with this id.');
    }
    const usual = given.gender === 'mal' ? USUAL_MAN : USUAL;
    const member = world.add({...(id !== undefined && {id}), password: SEEDED_PASSWORD});
    const email = `member-${member.id}@orvel.test`;
    try {
      changeAccount(world, member, {email, ...usual, ...given, tags: usualTagsWith(given.tags)});
    } catch (error) {
      world.members.delete(member.id);
      throw error;
    }
    if (member.tags.has(UserTagType.OnboardingComplete)) {
      addCompany(world, member);
    }
    return {id: member.id, token: world.sessions.open(member.id)};
  },

  /** Changes an account as the staff would; the member's devices hear of it. */
  change: (id: string, fields: AccountFields) => changeAccount(world, world.member(id), fields),

  /** Makes many members at once; returns their ids. */
  crowd: (crowd: Crowd) => addCrowd(world, crowd),

  /** Gives two members a chat with so many messages, all of them read. */
  chat: (a: string, b: string, messages: number) =>
    world.dialogs.seed(world.member(a).id, world.member(b).id, messages),

  /** Lets a member do something to another one, or to the last message between the two. */
  act: (deed: Deed) => world.habits.act(deed),

  /** A new post of the official channel reaches the member; returns its id. */
  post: (member: string, post: NewPost) => world.channel.publish(world.member(member), post),

  /** Sends a realtime event as it is. */
  event: (member: string, type: string, payload?: unknown) =>
    world.streams.send(world.member(member).id, type, payload),

  push: (push: Push) => world.push(world.member(push.member), pushFields(push)),

  /** Moves the times of the prize draw to so many minutes from now. */
  moveDraw: (times: {endsIn?: number; claimEndsIn?: number}) => world.draw.move(times),

  /** What is on sale from now on, in the catalogue and in the store that the browser plays. */
  setProducts: (products: Item[]) => {
    world.receipts.products = products;
  },

  /** Whether members do things by themselves. */
  setHabits: (on: boolean) => {
    world.habits.on = on;
  },
});
export type Control = ReturnType<typeof createControl>;
