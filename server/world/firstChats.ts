/*
 * Gives members a chat history from scripted lines, dated backwards from the present. Every chat
 * passes through `restore`, which turns the lines into past messages and hands them to the world's
 * dialogs. An account can get a whole set of chats, a newcomer a welcome and one greeting, and two
 * given members a chat with each other.
 */
import {LookingForPreferences} from '@/api/enumerations';
import {
  ABOUT_SUNDAY,
  ABOUT_TACOS,
  aboutPodcasts,
  CARD_GAME,
  GREETING,
  type Line,
  WITH_PICTURES,
} from '../data/conversations';
import type {PastMessage} from './Dialogs';
import type {WorldMember} from './members';
import {smallTalk} from './smallTalk';
import type {World} from './World';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;

/**
 * Starts with "they" and ends with "me". At 47 minutes apart, the 300 lines reach back almost ten
 * days from the last one.
 */
const LONG: Line[] = Array.from({length: 300}, (_, turn) => [
  turn % 2 ? 'me' : 'they',
  smallTalk(turn),
]);

/**
 * Looking for men among others is enough; a member without choices counts as false and gets the
 * `woman` ids below.
 */
export const wantsMen = ({preferences}: WorldMember) =>
  preferences['looking-for']?.includes(LookingForPreferences.Man) ?? false;

type Timing = {
  /** Since the last message. */
  ago: number;
  apart?: number;
  /** So many of the last messages. */
  unread?: number;
};

const restore = (
  world: World,
  member: WorldMember,
  other: string,
  lines: Line[],
  {ago, apart = 3 * MINUTE, unread = 0}: Timing,
) => {
  // A script can't know real ids, so a deleted line gets its sender's id here, which replaces the
  // rest of its meta.
  const past = lines.map(([who, text, meta], index): PastMessage => {
    const sender = who === 'me' ? member.id : other;
    // Counts the messages after this one, so the last has 0 and is exactly `ago` old. Three lines
    // at the default gap lie 6, 3 and 0 minutes before it, and `unread: 2` marks the last two.
    const following = lines.length - 1 - index;
    return {
      sender,
      text,
      meta: meta?.deletedBy ? {deletedBy: sender, 'deleted-by': sender} : meta,
      at: Date.now() - ago - following * apart,
      isUnread: following < unread,
    };
  });
  return world.dialogs.restore(member.id, other, past);
};

/** The chats of an account, oldest first; between them they hold every kind of message. */
export const startChats = (world: World, account: WorldMember) => {
  const either = (man: string, woman: string) => (wantsMen(account) ? man : woman);

  const deleter = either('137', '117');
  restore(world, account, deleter, ABOUT_SUNDAY, {ago: 90 * HOUR});
  // Has to follow the restore, which puts in the messages to be cleared.
  world.dialogs.clear(deleter, account.id);
  restore(world, account, either('124', '105'), ABOUT_TACOS, {ago: 80 * HOUR});
  restore(world, account, either('281', '221'), LONG, {ago: 26 * HOUR, apart: 47 * MINUTE});
  restore(world, account, either('285', '224'), CARD_GAME, {ago: 7 * HOUR});
  world.channel.welcome(account);
  // No video passes safe mode.
  restore(world, account, either('278', '218'), WITH_PICTURES, {
    ago: HOUR,
    unread: 2,
  }).isSafeModeOff = true;
  restore(world, account, either('121', '101'), ABOUT_SUNDAY, {ago: 25 * MINUTE, unread: 1});
};

/** A newcomer hears from the official channel and from one member. */
export const greet = (world: World, member: WorldMember) => {
  world.channel.welcome(member);
  restore(world, member, wantsMen(member) ? '121' : '101', GREETING, {ago: 0, unread: 1});
};

/**
 * `a` speaks the "me" lines and `b` the others, so swapping them swaps the parts.
 */
export const startChatBetween = (world: World, a: WorldMember, b: WorldMember) =>
  restore(world, a, b.id, aboutPodcasts(a.name, b.name), {ago: 10 * MINUTE});
