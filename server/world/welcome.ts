import {LookingForPreferences, UserEventType} from '@/api/enumerations';
import {startChats} from './firstChats';
import type {WorldMember} from './members';
import type {World} from './World';

const HOUR = 60 * 60 * 1000;

type Notice = {from: string; hoursAgo: number; visits?: boolean; text?: string};

/** In the order in which they came. */
const FROM_MEN: Notice[] = [
  {from: '136', hoursAgo: 26},
  {from: '132', hoursAgo: 9, visits: true},
  {from: '131', hoursAgo: 5, text: 'Your smile made my morning. Coffee, or straight to tacos?'},
  {from: '123', hoursAgo: 2},
  {from: '122', hoursAgo: 1, visits: true},
];
const FROM_WOMEN: Notice[] = [
  {from: '116', hoursAgo: 26},
  {from: '112', hoursAgo: 9, visits: true},
  {from: '111', hoursAgo: 5, text: 'You look like someone with a good story. Tell me one?'},
  {from: '103', hoursAgo: 2},
  {from: '102', hoursAgo: 1, visits: true},
];

/** Three likes, two visits and some chats, so that nobody starts with empty lists. */
export const welcome = (world: World, member: WorldMember) => {
  // Developers can repeat the questionnaire; the chats must not double then.
  if (world.dialogs.isKnown(world.channel.operator, member.id)) {
    return;
  }
  const wanted = member.preferences['looking-for'] ?? [];
  const notices = wanted.includes(LookingForPreferences.Man) ? FROM_MEN : FROM_WOMEN;
  for (const {from, hoursAgo, visits, text} of notices) {
    const at = new Date(Date.now() - hoursAgo * HOUR);
    if (visits) {
      world.feed.add({holder: member.id, user: from, type: UserEventType.UserExamined, at});
    } else {
      world.likes.accept(world.member(from), member, text, at);
    }
  }
  startChats(world, member);
};
