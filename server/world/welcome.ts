import {UserEventType} from '@/api/enumerations';
import {greet, startChats, wantsMen} from './firstChats';
import type {WorldMember} from './members';
import type {World} from './World';

const HOUR = 60 * 60 * 1000;

type Notice = [hoursAgo: number, man: string, woman: string, text?: string];

/** In the order in which they came. */
const LIKES: Notice[] = [
  [200, '309', '249'],
  [150, '307', '247'],
  [120, '289', '229'],
  [
    96,
    '308',
    '248',
    'I am in town next month and need somebody who knows the good dumpling places.',
  ],
  [75, '286', '226'],
  [60, '110', '110'],
  [49, '283', '223'],
  [40, '282', '222', 'Same taste in coffee. That is how all great stories begin ☕'],
  [31, '280', '220'],
  [26, '136', '116'],
  [5, '131', '111', 'Your smile made my morning. Coffee, or straight to tacos?'],
  [2, '123', '103'],
];
const VISITS: Notice[] = [
  [170, '319', '259'],
  [110, '312', '252'],
  [70, '290', '230'],
  [45, '277', '217'],
  [30, '272', '212'],
  [20, '288', '228'],
  [9, '132', '112'],
  [1, '122', '102'],
];

const addNotices = (world: World, member: WorldMember, likes: Notice[], visits: Notice[]) => {
  const read = ([hoursAgo, man, woman, text]: Notice) => ({
    from: world.members.get(wantsMen(member) ? man : woman),
    at: new Date(Date.now() - hoursAgo * HOUR),
    text,
  });
  for (const {from, at, text} of likes.map(read)) {
    if (from) {
      world.likes.accept(from, member, text, at);
    }
  }
  for (const {from, at} of visits.map(read)) {
    if (from) {
      world.feed.add({holder: member.id, user: from.id, type: UserEventType.UserExamined, at});
    }
  }
};

/** Likes, visits and chats of an account that has been there for a while. */
export const givePast = (world: World, account: WorldMember) => {
  addNotices(world, account, LIKES, VISITS);
  startChats(world, account);
};

/** A few of each, so that no newcomer starts with empty lists. */
export const welcome = (world: World, member: WorldMember) => {
  // Developers can repeat the questionnaire; the chats must not double then.
  if (!world.dialogs.isKnown(world.channel.operator, member.id)) {
    addNotices(world, member, LIKES.slice(-3), VISITS.slice(-2));
    greet(world, member);
  }
};
