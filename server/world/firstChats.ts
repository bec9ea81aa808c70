import {LookingForPreferences} from '@/api/enumerations';
import type {PastMessage} from './Dialogs';
import type {WorldMember} from './members';
import type {World} from './World';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;

type Line = [who: 'they' | 'me', text: string];

const ABOUT_TACOS: Line[] = [
  ['they', 'Okay, important question: corn or flour tortillas?'],
  ['me', 'Corn. Always corn.'],
  ['they', 'Thank you. We can keep talking.'],
  ['me', 'Haha, was that the whole test?'],
  ['they', 'There is a second part. It involves salsa.'],
  ['me', 'I was born ready 🌶️'],
];
const ABOUT_SUNDAY: Line[] = [
  ['me', 'Hi! Is that the lighthouse in your second photo?'],
  ['they', 'It is! I walk there most Sundays.'],
  ['they', 'You should come along some time 😊'],
];

const minutesApart = (
  lines: Line[],
  member: string,
  other: string,
  lastAgo: number,
): PastMessage[] =>
  lines.map(([who, text], index) => ({
    sender: who === 'me' ? member : other,
    text,
    at: Date.now() - lastAgo - (lines.length - 1 - index) * 3 * MINUTE,
  }));

/**
 * What a member finds among the chats on the first day: one that the other side has deleted, one
 * that has been read, the official channel, and one with an unread message.
 */
export const startChats = (world: World, member: WorldMember) => {
  const {dialogs, channel} = world;
  const wantsMen = member.preferences['looking-for']?.includes(LookingForPreferences.Man);
  const [deleted, read, unread] = wantsMen
    ? (['137', '124', '121'] as const)
    : (['117', '105', '101'] as const);

  dialogs.restore(member.id, deleted, minutesApart(ABOUT_SUNDAY, member.id, deleted, 90 * HOUR));
  dialogs.clear(deleted, member.id);
  dialogs.restore(member.id, read, minutesApart(ABOUT_TACOS, member.id, read, 80 * HOUR));
  channel.welcome(member);
  const past = minutesApart(ABOUT_SUNDAY, member.id, unread, 25 * MINUTE);
  dialogs.restore(
    member.id,
    unread,
    past.map((message, index) => ({...message, isUnread: index === past.length - 1})),
  );
};

/** The two accounts that are meant for trying a chat from both sides. */
export const startChatBetween = (world: World, a: WorldMember, b: WorldMember) =>
  world.dialogs.restore(
    a.id,
    b.id,
    minutesApart(
      [
        ['they', 'Hey Anna, you had me at podcast walks.'],
        ['me', 'Then you will have to recommend one, Ben.'],
        ['they', 'Deal. It is about people who get lost on purpose.'],
      ],
      a.id,
      b.id,
      10 * MINUTE,
    ),
  );
